using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.SeasonPass;

namespace Orvane.Game.Startup;

/// <summary>
/// Stored settings that belong to the player and not to the device: mostly what they have seen. Under its name stands what the
/// present player has; that of the others waits beside it until they come back.
/// </summary>
public static class OwnPrefs
{
    private const string PlayerKey = "LastPlayerId";

    private static readonly string[] names =
    [
        "starlogLastSeenDate", "tasksLastSeenDate", "LastFleetChatReadDate", "PreviousLoginDate", "LastReadSystemMessagesDate",
        "LastSeenPromotionDesignId", "FirstLegendLeague", "OvsLocalLevel",
        WebViewPanel.ClosedKey, LeagueLevelUpController.STORE_KEY, BPIntroMenuPanel.LastSeen,
        nameof(UserStatus.SkippedTutorial), nameof(UserStatus.SkippedTips),
        nameof(OvUser.TutorialStatus), nameof(OvUser.TipStatus), BattleManager.MissionEndKey,
        BattleManager.TakenAlongKey, NotificationSchedule.Key,
    ];

    /// <summary>True when somebody else played here before.</summary>
    public static bool ChangeTo(int userId)
    {
        Prefs prefs = GameRun.Current.Stage.Platform.Prefs;
        int former = prefs.GetInt(PlayerKey);
        if (former == userId) return false;
        foreach (string name in (string[])[.. names, .. ActivityBadges.All, LeagueSupplies.QuietUntil])
        {
            // What was there before anybody had signed in is the first player's.
            if (former != 0) Move(prefs, name, $"{name} {former}");
            Move(prefs, $"{name} {userId}", name);
        }
        prefs.Set(PlayerKey, userId);
        PlayerPrefsHelper.Save();
        return former != 0;
    }

    private static void Move(Prefs prefs, string from, string to)
    {
        if (!prefs.Has(from)) return;
        prefs.Set(to, prefs.GetText(from));
        prefs.Remove(from);
    }
}
