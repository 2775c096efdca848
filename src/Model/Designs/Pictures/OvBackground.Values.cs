/*
 * Finds a background's sprites and orbit animation by id, and words its hazard for the player.
 * HazardTitle and HazardDescription each take their half of the pair that Hazard chooses and pass
 * it through Translate. The pair is chosen anew on each read, so a changed category or type shows
 * in the next text.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Pictures;

public sealed partial class OvBackground
{
    private Link<SpriteDesign> background, hazardIcon, hazardEffect;
    private Link<OvAnimation> orbit;

    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);
    public SpriteDesign? HazardIconSprite => hazardIcon.Get(HazardIconSpriteId);
    public SpriteDesign? HazardEffectSprite => hazardEffect.Get(HazardEffectSpriteId);
    public OvAnimation? OrbitAnimation => orbit.Get(OrbitAnimationId);

    /// <summary>Empty where space is calm, as is <see cref="HazardDescription"/>.</summary>
    public string HazardTitle => Lookups.Current.Translate(Hazard.Title);

    public string HazardDescription => Lookups.Current.Translate(Hazard.Description);

    /// <summary>
    /// Category and type must both match: Interval with Fire gives Solar Flares, Initial with Fire
    /// gives Plasma Inferno. A pair that isn't listed gives two empty strings.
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
