using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

public sealed partial class MissionDesign
{
    public bool CanBeSurprise => MissionType is MissionDesignType.Surprise or MissionDesignType.Hybrid;
}
