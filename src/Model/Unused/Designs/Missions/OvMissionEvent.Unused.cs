using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Missions;

public sealed partial class OvMissionEvent
{
    private Link<OvAnimation> start;
    private Link<MissionDesign> mission;
    public MissionDesign? MissionDesign => mission.Get(MissionDesignId);

    public OvAnimation? StartAnimation => start.Get(StartAnimationId);
}
