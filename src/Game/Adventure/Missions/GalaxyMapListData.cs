using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Missions;

/// <summary>Something on the map that the player can go for.</summary>
public abstract record GalaxyMapListData
{
    public virtual int StarSystemId => 0;
    public virtual int SystemMarkerId => 0;
    public abstract string Title { get; }

    protected static string TitleOf(int starSystemId) =>
        GalaxyManager.Instance.GetStarSystemDesignById(starSystemId)?.StarSystemTitle.Translate() ?? "";
    protected static string Unknown(string kind) => "Unknown {0}".Translate(kind.Translate());
}

public sealed record GalaxyMapListMissionData(MissionDesign? missionDesign) : GalaxyMapListData
{
    /// <summary>The first mission is played wherever the ship is.</summary>
    public bool IsFirst => missionDesign?.MissionDesignId == MissionOffers.BootCamp;

    public override int StarSystemId => IsFirst ? ShipManager.Instance.PlayerShip.NextStarSystemId : missionDesign?.StarSystemId ?? 0;
    public override string Title => missionDesign?.MissionTitle.Translate() ?? Unknown("Mission");

    /// <summary>The place, as the player knows it.</summary>
    public string Place => TitleOf(IsFirst ? ShipManager.Instance.PlayerShip.DestinationStarSystemId : StarSystemId);
}

public sealed record GalaxyMapListMarkerData(OvSystemMarker? systemMarker) : GalaxyMapListData
{
    public override int StarSystemId => systemMarker?.NextStarSystemId ?? 0;
    public override int SystemMarkerId => systemMarker?.StarSystemMarkerId ?? 0;
    public override string Title => systemMarker is not { } marker ? Unknown("Event")
        : marker.MarkerType == MarkerType.MissionObjective && string.IsNullOrWhiteSpace(marker.Title)
            ? MissionManager.Instance.GetMissionDesignById(marker.MissionDesignId)?.MissionTitle.Translate() ?? ""
        : marker.Title.Translate();

    public string Place => TitleOf(StarSystemId);
}

public sealed record GalaxyMapListStarSystemData(OvUserStarSystem? userStarSystem) : GalaxyMapListData
{
    public override int StarSystemId => userStarSystem?.StarSystemId ?? 0;
    public override string Title => userStarSystem == null ? Unknown("Star System") : TitleOf(StarSystemId);
}
