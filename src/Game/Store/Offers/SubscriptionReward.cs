namespace Orvane.Game.Store.Offers;

/// <summary>One thing that members get. A tap explains it.</summary>
public sealed class SubscriptionReward : ListRow<MemberBenefit>
{
    public Image rewardIcon = null!;
    public Text rewardText = null!;

    protected override void Fill(MemberBenefit record)
    {
        rewardIcon.SetImageSprite(SpriteManager.GetSpriteByKey(record.IconKey), nativeSize: false);
        rewardText.Value = $"{record.Amount}<color=lime>{record.Title.Translate()}</color>";
    }

    private void ShowInfo()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        AlertController.ShowAlert(rewardText.Value, Record.Description.Translate(), canClickExterior: true);
    }
}
