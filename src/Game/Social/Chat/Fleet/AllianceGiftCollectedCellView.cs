namespace Orvane.Game.Social.Chat.Fleet;

/// <summary>Somebody who has taken a share of a gift.</summary>
public sealed class AllianceGiftCollectedCellView : ListRow<OvUser>
{
    public Image iconBadge = null!;
    public Text userName = null!;

    protected override void Fill(OvUser record)
    {
        userName.Value = record.Name.WithoutMarks();
        iconBadge.SetPicture(record.IconSprite);
    }
}
