using Orvane.Game.Net.Transport.Designs;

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
        designs.Rows.Where(design => design.MinShipLevel <= level && design.MaxShipLevel >= level).ToList() is { Count: > 0 } fitting
            ? fitting : GetAllMissionDesigns();

    public List<MissionDesign> GetSinglePlayMissions() => [.. designs.Rows.Where(design => design.IsSinglePlay)];

    /// <summary>Those that the player may play now.</summary>
    public List<MissionDesign> GetAllValidMissions() => Pending.Noted<List<MissionDesign>>([]);

    /// <summary>
    /// The missions at a star system, those that can be played only once first; reverted, those that the player's ship is
    /// too small for. The handler is called before this returns.
    /// </summary>
    public void GetValidMissionsForSystem(int starSystemId, OvsDownloadObjectCompletionHandler<List<MissionDesign>>? handler, bool revert) =>
        Pending.Fail(handler);

    /// <summary>The missions that a star system's exploration opens; none when it has no such missions at all.</summary>
    public List<MissionDesign>? GetValidExplorationMissionForStarSystem(int starId) => Pending.Noted<List<MissionDesign>?>(null);

    /// <summary>Whether a requirement holds for the player and their ship.</summary>
    public bool MissionConditionsCheck(string conditionString) => ExpressionHelper.EvaluateForPlayer(conditionString);

    public void LoadMissionDesigns(OvsDownloadCompletionHandler? del) => designs.Load(del);
    public void DownloadMissionDesigns(OvsDownloadCompletionHandler? del) => designs.Download(del);
}
