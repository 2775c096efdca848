using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Pictures;

/// <summary>Frames that are shown one after the other.</summary>
[Wire("Animation")]
public sealed partial class OvAnimation : OvObject
{
    [Wire] public int AnimationId { get; set; }
    [Wire] public string Key { get; set; } = "";
    [Wire("AnimationSprites")] public List<int> AnimationSpriteIds { get; set; } = [];
    [Wire] public int Duration { get; set; } // frames of the whole run
    [Wire] public AnimationEffectType AnimationEffectType { get; set; }
}
