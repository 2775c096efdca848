using Orvane.Game.Galaxy;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Missions;

public sealed record GalaxyMapListMissionData(MissionDesign? missionDesign) : GalaxyMapListData
{
    /// <summary>The first mission is played wherever the ship is.</summary>
    public bool IsFirst => missionDesign?.MissionDesignId == MissionOffers.BootCamp;

    public override int StarSystemId => IsFirst ? My.Ship.NearestStarSystemId : missionDesign?.StarSystemId ?? 0;
    public override string Title => missionDesign?.MissionTitle ?? Unknown("Mission");

    public override bool IsKnown => IsFirst || missionDesign is { } mission && MissionOffers.IsExplored(mission);
    public override int Attempts => missionDesign?.Attempts ?? 0;
    public override string Place => GalaxyManager.TitleOf(IsFirst ? My.Ship.DestinationStarSystemId : StarSystemId);
}
