using Orvane.Game.Net.Transport;

namespace Orvane.Game.Social.Fleet;

/// <summary>A badge that a fleet can have.</summary>
public sealed class BadgeItem : ListRow<SpriteDesign>
{
    private Image picture = null!;

    /// <summary>All badges, in the order of the server's settings.</summary>
    public static IEnumerable<SpriteDesign> All =>
        SettingsManager.Instance.settings.AllianceBadgeSpriteIds.Select(SpriteManager.Instance.GetSpriteById).OfType<SpriteDesign>();

    protected override void Fill(SpriteDesign record) => picture.SetPicture(record);
}
