using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Galaxy;

public sealed partial class StarSystemDesign
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Link<SpriteDesign> icon;

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);

    /// <summary>What a ship's captain must have to be let in.</summary>
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);
}
