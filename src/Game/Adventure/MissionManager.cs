using Orvane.Game.Galaxy;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure;

/// <summary>All missions, which of them the player may play, and how far they have come in them.</summary>
public sealed partial class MissionManager : DesignManager<MissionManager>
{
    private readonly DesignTable<MissionDesign> designs;

    public MissionManager() => designs = Table("MissionDesigns", MissionDesignContainer.LoadFromText,
        all => all.MissionDesignContainer, design => design.MissionDesignId);

    public MissionDesign? GetMissionDesignById(int missionDesignId) => designs.Find(missionDesignId);
    public List<MissionDesign> GetAllMissionDesigns() => [.. designs.Rows];

    /// <summary>The missions for a ship's level; all missions when there are none for it.</summary>
    public List<MissionDesign> GetMissionsAtLevel(int level) =>
        designs.Rows.Where(design => MissionOffers.Fits(design, level)).ToList() is { Count: > 0 } fitting
            ? fitting : GetAllMissionDesigns();

    public List<MissionDesign> GetSinglePlayMissions() => [.. designs.Rows.Where(design => design.IsSinglePlay)];

    /// <summary>Those that the player may play now; reverted, those that their ship is too small for.</summary>
    public List<MissionDesign> GetValidMissionsFromList(IEnumerable<MissionDesign> missions, bool revert)
    {
        int level = My.ShipLevel;
        DateTime now = My.Now;
        OvUser user = My.User;
        return [.. missions.Where(mission =>
            mission.MinShipLevel > level == revert && mission.MaxShipLevel >= level && mission.MissionType != MissionDesignType.Surprise
            && (!mission.HasFlag(MissionDesignFlag.HideWhenRequirementNotSatisfied)
                || ExpressionHelper.EvaluateForPlayer(mission.Condition))
            && !(mission.IsSinglePlay && completedMissionEventDict.Values.Any(step => step.MissionDesignId == mission.MissionDesignId))
            && MissionOffers.IsOpen(mission, user, now))];
    }

    /// <summary>The missions that the player may play now.</summary>
    public List<MissionDesign> GetAllValidMissions() => GetValidMissionsFromList(designs.Rows, revert: false);

    public List<MissionDesign> GetAllMissionDesignsForSystem(int starSystemId) =>
        starSystemId < 1
            ? [] : designs.Rows.FindAll(mission =>
                mission.StarSystemId == starSystemId && mission.MissionType != MissionDesignType.Exploration);

    /// <summary>
    /// The missions at a star system, those that can be played only once first; reverted, those that the player's ship is
    /// too small for. The first mission of all is offered everywhere until it is done.
    /// </summary>
    public List<MissionDesign> GetValidMissionsForSystem(int starSystemId, bool revert)
    {
        List<MissionDesign> there = GetAllMissionDesignsForSystem(starSystemId);
        List<MissionDesign> valid = GetValidMissionsFromList(there, revert);
        if (there.Count > 0 && !revert && !My.User.CompletedMissionDesignIds.Contains(MissionOffers.BootCamp)
            && GetMissionDesignById(MissionOffers.BootCamp) is { } first && !valid.Contains(first))
            valid.Add(first);
        return [.. valid.OrderByDescending(static mission => mission.IsSinglePlay)];
    }

    /// <summary>
    /// While this stays the same, so do the missions at a star system and what opens them. Some come and go by the clock alone.
    /// </summary>
    public (int, int, int, bool, int, int) StateAt(int starSystemId) => (My.ShipLevel, My.User.CompletedMissionDesignIds.Count,
        completedMissionEventDict.Count, My.User.IsVIP, (int)GalaxyManager.Instance.GetStarSystemExploredPercentage(starSystemId),
        My.Now.Minute);

    /// <summary>The missions that a star system's exploration opens; null when it has no such missions at all.</summary>
    public List<MissionDesign>? GetValidExplorationMissionForStarSystem(int starId)
    {
        List<MissionDesign>? there = null;
        foreach (MissionDesign mission in designs.Rows)
            if (mission.StarSystemId == starId && mission.MissionType == MissionDesignType.Exploration) (there ??= []).Add(mission);
        return there == null ? null : GetValidMissionsFromList(there, revert: false);
    }
}
