namespace Orvane.Game.Adventure.Missions;

public sealed record GalaxyMapListMarkerData(OvSystemMarker? systemMarker) : GalaxyMapListData
{
    public override int StarSystemId => systemMarker?.NextStarSystemId ?? 0;
    public override int SystemMarkerId => systemMarker?.StarSystemMarkerId ?? 0;
    public override string Title => systemMarker is not { } marker ? Unknown("Event")
        : marker.MarkerType == MarkerType.MissionObjective && string.IsNullOrWhiteSpace(marker.Title)
            ? MissionManager.Instance.GetMissionDesignById(marker.MissionDesignId)?.MissionTitle ?? ""
        : marker.Title;
}
