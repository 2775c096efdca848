using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

public sealed class ThemeActivityInfo : ActivityReply<ThemeActivityInfoMessage>;

public sealed class ThemeActivityInfoMessage
{
    public ThemeUserInfo? Info { get; set; }

    /// <summary>The ids of what the player has got.</summary>
    public List<string> rewarded { get; set; } = [];
}
