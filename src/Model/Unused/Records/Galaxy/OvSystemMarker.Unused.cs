using Orvane.Model.Designs.Missions;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Galaxy;

public sealed partial class OvSystemMarker
{
    private Link<MissionDesign> mission;
    public MissionDesign? MissionDesign => mission.Get(MissionDesignId);
    public bool ShowOnMission => HasFlag(MarkerFlag.DisplayOnMission);

    /// <summary>In seconds by the map, whatever the marker's speed, for the whole journey by way of its first hop.</summary>
    public double StarSystemTravelTime => this.SecondsOfJourney;

    public double StarSystemTravelElapsedTime =>
        NextStarSystemArrivalDate < Now ? 0 : StarSystemTravelTime - NextStarSystemTravelTimeRemaining;
}
