using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Galaxy;

/// <summary>A place on the galaxy map.</summary>
[Wire("StarSystem")]
public sealed class StarSystemDesign : OvObject
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Link<SpriteDesign> icon;

    [Wire] public int StarSystemId { get; set; }
    [Wire] public string StarSystemTitle { get; set; } = "";
    [Wire] public string StarSystemDescription { get; set; } = "";
    [Wire] public int X { get; set; }
    [Wire] public int Y { get; set; }
    [Wire] public int Z { get; set; }
    [Wire] public int ExplorationDuration { get; set; } // seconds for all of it
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    [Wire] public int IconSpriteId { get; set; }

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);

    /// <summary>What a ship's captain must have to be let in.</summary>
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);
}
