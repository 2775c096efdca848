using System.Globalization;

namespace Orvane.Game.Battle.Service;

/// <summary>What logs and badges show of the past battles.</summary>
public sealed partial class BattleManager
{
    /// <summary>When the player last came back from a battle or read the log. The fleet's starbase has a log of its own.</summary>
    private static string LogSeen =>
        My.Place.Standing.HasAccount ? "starlogLastSeenDate" : $"starlogLastSeenDate {My.User.Id}";

    private DateTime LogSeenDate => Stage.Platform.Prefs.GetText(LogSeen) switch
    {
        "" => Configuration.Instance.OriginDate,
        var text => DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime date) ? date : DateTime.MinValue,
    };

    /// <summary>Attacks on the player since then. Ships of older accounts have a past that isn't their captain's.</summary>
    public List<OvBattle> GetUnseenStarlogBattles() => pvpBattles.FindAll(IsUnseen);

    public int CountUnseenStarlogBattles()
    {
        int count = 0;
        foreach (OvBattle battle in pvpBattles)
            if (IsUnseen(battle)) count++;
        return count;
    }

    /// <summary>Leaves out the battles of challenges.</summary>
    public List<OvBattle> GetPvPBattlesFromDate(DateTime date, bool defendingOnly, int limit) => [.. NewestFirst(pvpBattles)
        .Where(battle => battle.ChallengeDesign == null && battle.BattleEndDate >= date
            && (!defendingOnly || battle.IsOwnDefence)).Take(limit)];

    public void MarkLogAsSeen()
    {
        Stage.Platform.Prefs.Set(LogSeen, My.Now.ToString(CultureInfo.InvariantCulture));
        PlayerPrefsHelper.Save();
    }

    private bool IsUnseen(OvBattle battle) => battle.DefendingUserId == My.User.Id && battle.BattleType != BattleType.Friendly
        && battle.BattleEndDate > LogSeenDate && battle.BattleDate > My.User.CreationDate && battle.ReplayAvailable
        && battle.OutcomeType is not (OutcomeType.Waiting or OutcomeType.Processing);
}
