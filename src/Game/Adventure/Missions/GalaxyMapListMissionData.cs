using Orvane.Game.Galaxy;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Missions;

public sealed record GalaxyMapListMissionData(MissionDesign? missionDesign) : GalaxyMapListData
{
    /// <summary>The first mission is played wherever the ship is.</summary>
    public bool IsFirst => missionDesign?.MissionDesignId == MissionOffers.BootCamp;

    public override int StarSystemId => IsFirst ? My.Ship.NextStarSystemId : missionDesign?.StarSystemId ?? 0;
    public override string Title => missionDesign?.MissionTitle.Translate() ?? Unknown("Mission");

    /// <summary>The place, as the player knows it.</summary>
    public string Place => GalaxyManager.TitleOf(IsFirst ? My.Ship.DestinationStarSystemId : StarSystemId);
}
