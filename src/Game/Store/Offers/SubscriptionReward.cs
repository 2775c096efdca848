namespace Orvane.Game.Store.Offers;

/// <summary>One thing that members get. A tap explains it.</summary>
public sealed class SubscriptionReward : ListRow<MemberBenefit>
{
    public Image rewardIcon = null!;
    public Text rewardText = null!;

    protected override void Fill(MemberBenefit record)
    {
        rewardIcon.SetPicture(SpriteManager.GetSpriteByKey(record.IconKey));
        rewardText.Value = record.Title.Translate();
    }

    private void ShowInfo()
    {
        string example = Record.Example.Length > 0 ? $"\n\n{Record.Example.AsTyped()} = {Record.Example}" : "";
        AlertController.ShowAlert(rewardText.Value, Record.Description.Translate() + example);
    }
}
