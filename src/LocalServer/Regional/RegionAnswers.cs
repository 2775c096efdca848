using Orvane.Model.Rules;

namespace Orvane.LocalServer;

/// <summary>What the region's operator switches on and off. Every edition asks for it.</summary>
internal static class RegionAnswers
{
    [Serves("/php/setting/global8.php")]
    private static object GetSwitches(Player player) => new
    {
        ActivityType = "0",
        ActivityInfo = new { Reg7 = 0 },
        heartbeat = 1,
        isUGC = SwitchCodes.PlayersContent,
        isWXService = SwitchCodes.Service,
        announcementInfo = new { bShow = 0, bDelUser = 1 },
    };

    [Serves("/php/setting/QQ.php", Anonymous = true)]
    private static object GetCommunity() => new { isQQ = 0 };
}
