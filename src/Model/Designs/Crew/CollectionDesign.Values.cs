/*
 * Turns the picture and animation ids of a collection into their designs, with a Link for each.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Crew;

public sealed partial class CollectionDesign
{
    private Link<SpriteDesign> banner, icon, abilityIcon;
    private Link<OvAnimation> trigger, halo;

    /// <summary>
    /// The banner's id is the plain SpriteId; the other ids are named after their use.
    /// </summary>
    public SpriteDesign? BannerSprite => banner.Get(SpriteId);
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
    public SpriteDesign? AbilityIconSprite => abilityIcon.Get(AbilityIconSpriteId);
    public OvAnimation? TriggerAnimation => trigger.Get(TriggerAnimationId);
    public OvAnimation? HaloOvAnimation => halo.Get(HaloAnimationId);
}
