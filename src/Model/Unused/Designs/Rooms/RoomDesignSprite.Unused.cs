using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class RoomDesignSprite
{
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);
}
