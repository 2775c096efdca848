using Orvane.Game.Battle.Service;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What a victory has brought that isn't aboard: the player fetches it elsewhere, or had no place for it.</summary>
internal static class WaitingReward
{
    /// <summary>Null until the server has booked the battle.</summary>
    public static string? TextFor(BattleEnd end) => end switch
    {
        { IsReplay: true } or { Phase.finalizing: true } => null,
        { Battle.ChallengeDesign: { } challenge } =>
            challenge.Rewards.ElementAtOrDefault(My.User.ChallengeWins - 1) is { } prize
            ? "For this win, when the challenge is over: {0}".Translate(Describe(prize)) : null,
        { Battle.BattleType: BattleType.PVE } => OfChallenge is { } count ? $"{OnMap}\n{count}".Trim() : OnMap,
        _ => null,
    };

    private static string? OnMap => Lookups.Current.ListOf<OvSystemMarker>().FirstOrDefault(static marker =>
            marker.StarSystemMarkerId == BattleManager.Plan.battleMarkerId) is { IsCompleted: true, Rewards: [_, ..] rewards }
        ? "Waiting for you on the galaxy map: {0}".Translate(string.Join(", ", rewards.Select(Describe))) : null;

    /// <summary>Strays count for the map's challenge, whose menu doesn't say how many.</summary>
    private static string? OfChallenge =>
        ChallengeManager.Instance.GetChallengeDesignById(My.User.ChallengeDesignId) is { ChallengeType: ChallengeType.GalaxyMap } joined
        ? "{0}: {1} of {2} ships beaten".Translate(joined.Name, My.User.ChallengeWins, joined.ChallengeScoringArgument) : null;

    /// <summary>Null when all has come aboard.</summary>
    public static string? TextForMissed(IEnumerable<OvResourceGroup> missed)
    {
        string goods = string.Join(", ", missed.Where(static entry => entry.quantity > 0).Select(Describe));
        return goods.Length == 0 ? null : "Your stores had no place for {0}".Translate(goods);
    }

    private static string Describe(OvResourceGroup reward) => reward.GetCountedName("yellow");
}
