using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

public sealed class ThemeDailyOfferInfo : ActivityReply<ThemeDailyOfferInfoMsg>;

public sealed class ThemeDailyOfferInfoMsg
{
    public string? ServerTime { get; set; }

    /// <summary>"1" when it waits, "2" when the player has it.</summary>
    public string? state { get; set; }

    public ThemeUserInfo? Info { get; set; }
}
