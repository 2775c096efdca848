using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;

namespace Orvane.Model.Rules.Competition;

/// <summary>How far somebody is in the challenge that they are in, or were in last.</summary>
public static class ChallengeRules
{
    public static bool IsOpen(this ChallengeDesign challenge, DateTime now) => challenge.StartDate <= now && now < challenge.EndDate;

    /// <summary>Some wait until the captain's ship has grown.</summary>
    public static bool IsFor(this ChallengeDesign challenge, Predicate<string> meets) => meets(challenge.RequirementString);

    /// <summary>The captain has taken part since it began. Three weeks later it comes again, for everybody.</summary>
    public static bool HasJoined(this OvUser captain, ChallengeDesign challenge) =>
        captain.LastChallengeDesignId == challenge.ChallengeDesignId && captain.UpdateDate >= challenge.StartDate;

    public static bool HasWon(this OvUser captain, ChallengeDesign challenge) =>
        captain.ChallengeWins >= challenge.ChallengeScoringArgument;

    /// <summary>Nothing is left to fight for, or nothing to fight with, or the week in which they joined is over.</summary>
    public static bool IsThrough(this OvUser captain, ChallengeDesign challenge) =>
        captain.HasWon(challenge) || captain.ChallengeLosses >= challenge.Lives || !captain.HasJoined(challenge);

    /// <summary>Nothing more can be won in it, so its prizes can be fetched.</summary>
    public static bool IsDoneWith(this OvUser captain, ChallengeDesign challenge, DateTime now) =>
        !challenge.IsOpen(now) || captain.IsThrough(challenge);

    /// <summary>Some can be won once only. Any other can be entered again, as often as somebody pays for it.</summary>
    public static bool HasCompleted(this OvUser captain, ChallengeDesign challenge) =>
        challenge.IsSinglePlay && captain.HasJoined(challenge) && captain.HasWon(challenge);
}
