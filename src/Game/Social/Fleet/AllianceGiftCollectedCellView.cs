namespace Orvane.Game.Social.Fleet;

/// <summary>A member who has taken a share of a gift to the fleet.</summary>
public sealed class AllianceGiftCollectedCellView : ListRow<OvUser>
{
    private Image iconBadge = null!;
    private Text userName = null!;

    protected override void Fill(OvUser record)
    {
        iconBadge.SetImageSprite(record.IconSprite, nativeSize: false);
        userName.Value = record.Name.WithoutMarks();
    }
}
