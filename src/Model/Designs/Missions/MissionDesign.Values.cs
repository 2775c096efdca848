/*
 * Answers what a mission offers the current player and which events come next. IsLocked opens a
 * mission only when the player's ship has a known level within the bounds, the condition holds and
 * enough of the star system is explored. Both event lookups go through Choose and differ only in
 * how they match an event.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

public sealed partial class MissionDesign
{
    private Link<SpriteDesign> background;

    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);

    public bool IsVotingMission => Has(MissionDesignFlag.Votes);
    /// <summary>
    /// The flag switches the check off, so a mission without it requires the check.
    /// </summary>
    public bool RequireHPCheck => !Has(MissionDesignFlag.DisableHPCheck);
    public bool ShowWhenUnexplored => StarSystemId != 0 && Has(MissionDesignFlag.ShownWhenUnexplored);
    /// <summary>
    /// Searches the text of the condition, case and spacing included, and doesn't evaluate it.
    /// </summary>
    public bool IsForMembers => Condition.Contains("isVip=1", StringComparison.Ordinal);
    public bool CanBeSurprise => MissionType is MissionDesignType.Surprise or MissionDesignType.Hybrid;

    /// <summary>The player's, today.</summary>
    public int Attempts => Lookups.Current.CurrentUser?.DailyMissionsAttempted.GetValueOrDefault(MissionDesignId) ?? 0;

    /// <summary>The player may not play it now.</summary>
    public bool IsLocked =>
        !(Lookups.Current.PlayerShip?.ShipDesign?.ShipLevel is { } level && MinShipLevel <= level && level <= MaxShipLevel
        && ExpressionHelper.EvaluateForPlayer(Condition) && Exploration.PercentageOf(StarSystemId) >= ExplorationPercentage);

    /// <summary>
    /// A maximum below 1 sets no limit. With a maximum of 3, attempts of 0 to 2 pass and 3 doesn't.
    /// Without a user, Attempts is 0.
    /// </summary>
    public bool HasValidAttempts() => MaxAttemptsPerDay < 1 || Attempts < MaxAttemptsPerDay;

    /// <summary>The events with which the mission begins.</summary>
    public List<OvMissionEvent> GetChildMissionEvents(bool checkRequirements) =>
        Choose(checkRequirements, step => step.MissionDesignId == MissionDesignId && step.ParentMissionEventId == 0);

    /// <summary>What may follow an event.</summary>
    public List<OvMissionEvent> GetChildMissionEventsOfMissionEvent(int parentEventId, bool checkRequirements) =>
        Choose(checkRequirements, step => step.ParentMissionEventId == parentEventId);

    /// <summary>
    /// Filters before it drops repeated ids, so an event whose requirement fails can't displace one
    /// with the same id that passes.
    /// </summary>
    private List<OvMissionEvent> Choose(bool checkRequirements, Func<OvMissionEvent, bool> follows) =>
    [
        .. MissionEvents.Where(step => follows(step) && (!checkRequirements || ExpressionHelper.EvaluateForPlayer(step.RequirementString)))
            .DistinctBy(step => step.MissionEventId),
    ];

    private bool Has(MissionDesignFlag flag) => (Flags & (int)flag) != 0;
}
