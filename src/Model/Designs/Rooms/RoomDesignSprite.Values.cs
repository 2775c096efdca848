using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class RoomDesignSprite
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Link<SpriteDesign> sprite;

    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);
    public SpriteDesign? Sprite => sprite.Get(SpriteId);
}
