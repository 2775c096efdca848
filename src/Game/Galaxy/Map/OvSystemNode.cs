using Orvane.Game.Adventure;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Galaxy.Map;

/// <summary>A star system on the map.</summary>
public sealed class OvSystemNode(StarSystemDesign? starSystemDesign)
{
    /// <summary>World units for each unit of the table.</summary>
    public const int SCALE_MULTIPLIER = 12;

    public StarSystemDesign? starSystemDesign { get; } = starSystemDesign;

    public int Id => starSystemDesign?.StarSystemId ?? 0;
    public string Name => starSystemDesign?.StarSystemTitle ?? "";
    public string Description => starSystemDesign?.StarSystemDescription ?? "";
    public Vector2 Position => starSystemDesign == null ? default : new Vector2(starSystemDesign.X, starSystemDesign.Y) * SCALE_MULTIPLIER;

    /// <summary>All missions that are open to the player now, wherever they begin.</summary>
    public static List<MissionDesign> GetAllMissions() => MissionManager.Instance.GetMissionsAtLevel(My.ShipLevel).FindAll(static mission =>
        mission.MissionType != MissionDesignType.Surprise && MissionOffers.IsOpen(mission, My.User, My.Now)
        && ExpressionHelper.EvaluateForPlayer(mission.Condition));
}
