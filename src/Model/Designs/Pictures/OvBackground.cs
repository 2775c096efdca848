/*
 * Carries one background: its pictures, its orbiting animation and the hazard of the battle fought
 * there. Sprites and animation are found from their ids through the Link fields. The hazard's
 * texts aren't stored: HazardCategory and HazardType together select a title and description in
 * Hazard, and the two public properties translate them.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Pictures;

/// <summary>The sky behind home or a battle, with the hazard that may come with it.</summary>
public sealed class OvBackground : OvObject
{
    private Link<SpriteDesign> background, hazardIcon, hazardEffect;
    private Link<OvAnimation> orbit;

    [Wire("BackgroundId")] public int BackgroundDesignId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public BackgroundType BackgroundType { get; set; }
    [Wire] public BackgroundEffectType BackgroundEffectType { get; set; }
    /// <summary>
    /// The name is singular, but this and the next two lists hold several ids each. They start
    /// empty, so a background without such objects can be walked without a null check.
    /// </summary>
    [Wire] public List<int> FarObjectSpriteId { get; set; } = [];
    [Wire] public List<int> MediumObjectSpriteId { get; set; } = [];
    [Wire] public List<int> CloseObjectSpriteId { get; set; } = [];
    [Wire] public int OrbitAnimationId { get; set; }
    [Wire] public OrbitAnchorAlignment OrbitAnchorAlignment { get; set; }
    /// <summary>
    /// Selects a text only together with HazardType; when either has no match in Hazard, title and
    /// description are both empty.
    /// </summary>
    [Wire] public HazardCategory HazardCategory { get; set; }
    [Wire] public HazardType HazardType { get; set; }
    [Wire] public int HazardArgument { get; set; } // frames
    [Wire] public int HazardChance { get; set; } // percent, for each room or crew member
    [Wire] public int HazardIconSpriteId { get; set; }
    [Wire] public int HazardEffectSpriteId { get; set; }

    // Carried, never read.
    [Wire] public int MinHazardInterval { get; set; }
    [Wire] public int MaxHazardInterval { get; set; }

    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);
    public SpriteDesign? HazardIconSprite => hazardIcon.Get(HazardIconSpriteId);
    public SpriteDesign? HazardEffectSprite => hazardEffect.Get(HazardEffectSpriteId);
    public OvAnimation? OrbitAnimation => orbit.Get(OrbitAnimationId);

    /// <summary>Empty where space is calm, as is <see cref="HazardDescription"/>.</summary>
    public string HazardTitle => Lookups.Current.Translate(Hazard.Title);

    /// <summary>
    /// Chooses the pair separately from HazardTitle, so the two agree as long as category and type
    /// don't change between the reads.
    /// </summary>
    public string HazardDescription => Lookups.Current.Translate(Hazard.Description);

    /// <summary>
    /// The English wording is itself what Translate receives, so rewording a line here changes what
    /// it is asked for. Title and description stand in one arm to keep them matched when a hazard
    /// is added.
    /// </summary>
    private (string Title, string Description) Hazard => (HazardCategory, HazardType) switch
    {
        (HazardCategory.Interval, HazardType.EMP) => ("Ion Storm",
            "All rooms will have a chance of being hit with the EMP status periodically over the duration of the battle."),
        (HazardCategory.Interval, HazardType.Fire) => ("Solar Flares",
            "All rooms will have a chance of being set on fire periodically over the duration of the battle."),
        (HazardCategory.Interval, HazardType.Freeze) => ("Cryo Space",
            "All crews will have a chance of being temporarily frozen periodically over the duration of the battle."),
        (HazardCategory.Initial, HazardType.EMP) =>
            ("EM Interference", "All rooms will be under the EMP effect at the start of the battle."),
        (HazardCategory.Initial, HazardType.Fire) => ("Plasma Inferno", "All rooms will be on fire from the start of the battle."),
        (HazardCategory.Initial, HazardType.Freeze) => ("Flash Freeze", "All crews will be initially frozen at the start of the battle."),
        _ => ("", ""),
    };
}
