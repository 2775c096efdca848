using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Pictures;

/// <summary>The sky behind home or a battle, with the hazard that may come with it.</summary>
[Wire("Background")]
public sealed partial class OvBackground : OvObject
{
    [Wire("BackgroundId")] public int BackgroundDesignId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public BackgroundType BackgroundType { get; set; }
    [Wire] public BackgroundEffectType BackgroundEffectType { get; set; }
    [Wire] public List<int> FarObjectSpriteId { get; set; } = [];
    [Wire] public List<int> MediumObjectSpriteId { get; set; } = [];
    [Wire] public List<int> CloseObjectSpriteId { get; set; } = [];
    [Wire] public int OrbitAnimationId { get; set; }
    [Wire] public OrbitAnchorAlignment OrbitAnchorAlignment { get; set; }
    [Wire] public HazardCategory HazardCategory { get; set; }
    [Wire] public HazardType HazardType { get; set; }
    [Wire] public int HazardArgument { get; set; } // frames
    [Wire] public int HazardChance { get; set; } // percent, for each room or crew member
    [Wire] public int HazardIconSpriteId { get; set; }
    [Wire] public int HazardEffectSpriteId { get; set; }

    // Carried, never read.
    [Wire] public int MinHazardInterval { get; set; }
    [Wire] public int MaxHazardInterval { get; set; }
}
