using System.Globalization;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Supplies;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.League.Home;

/// <summary>What the league sends to the player's ship each day: it is shown once in each run of the game.</summary>
public sealed partial class LeagueSupplies : HomePart<LeagueSupplies>
{
    /// <summary>On the first day players have what they began with, and nothing is sent.</summary>
    private const int FirstDay = 2;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    /// <summary>The key of the time until which the panel doesn't open by itself. It is written when the panel closes.</summary>
    public static string QuietUntil => $"{BaseChannelSDK.Instance.GetPlatformType()}DailySupplies_time";

    /// <summary>The player hasn't seen yet what the day has brought.</summary>
    private static bool IsDeliveryWaiting => ChinaLeagueManager.showDailyDeliveryPanel && League.CurrentLeagueDay() >= FirstDay;

    /// <summary>A day begins while the player is here, or in a battle.</summary>
    protected override void Start()
    {
        if (League.currChinaLeagueGameType == ChinaLeagueGameType.LeagueGame)
            Follow(static () => League.CurrentLeagueDay(), ReceiveSupplies, 1);
    }

    /// <param name="isOpen">The player asks for it.</param>
    public void OpenDailyDeliveryPanel(bool isOpen)
    {
        if (!IsDeliveryWaiting || !isOpen && IsQuiet) return;
        LeagueMenus.OpenOverShip<ChinaLeagueDailyDeliveryPanel>(shown: panel =>
        {
            ChinaLeagueManager.showDailyDeliveryPanel = false;
            panel.Init(League.GetDailySuppliesSettingByDayIndex(League.CurrentLeagueDay()));
        });
    }

    /// <summary>The supplies of all days, where missed ones can be had again.</summary>
    public void OnClickReplacementManual()
    {
        if (League.GetDailySuppliesSettings().Count > 0)
        {
            OpenReplacements([]);
            return;
        }
        League.GetDailySuppliesSetting(this.WaitForAnswer(ended =>
        {
            if (ended.Succeeded) OpenReplacements(FilesOf(League.GetDailySuppliesSettings()));
        }));
    }

    private void ReceiveSupplies(int day)
    {
        if (League.GetDailySuppliesSettingByDayIndex(day) is not (null or { State: DailySuppliesSetting.Received }))
            League.GetDailySuppliesSetting(null);
    }

    /// <summary>The pictures of all that comes.</summary>
    private static HashSet<int> FilesOf(IEnumerable<DailySuppliesSetting> days)
    {
        HashSet<int> ids = [];
        new FileGatherer(ids).Add(days);
        return ids;
    }

    private bool IsQuiet =>
        long.TryParse(Prefs.GetText(QuietUntil), CultureInfo.InvariantCulture, out long ticks)
        && My.DeviceTime.Ticks < ticks;

    private static void OpenReplacements(HashSet<int> files) =>
        LeagueMenus.OpenOverShip<ChinaLeagueDDReplacementPanel>(files, static panel => panel.RefreshPanel());
}
