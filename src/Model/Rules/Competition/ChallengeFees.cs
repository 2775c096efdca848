using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Competition;

/// <summary>What it costs to take part in a challenge: a fifth more after each win of the day.</summary>
public static class ChallengeFees
{
    /// <summary>
    /// What it costs a captain to take part, in ridudiv. The map is open to everybody, and the first entry of others may be free.
    /// </summary>
    public static int EntryFee(this OvUser captain, ChallengeDesign challenge) =>
        challenge.ChallengeType == ChallengeType.GalaxyMap
        || challenge.IsFirstFree && !captain.HasJoined(challenge) ? 0 : challenge.ConvertedEntryFee;

    public static int After(int fee, int winStreak)
    {
        double grown = fee;
        for (int win = 0; win < winStreak; win++) grown *= 1.2;
        return (int)Math.Min(grown, int.MaxValue);
    }
}
