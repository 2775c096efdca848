using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Pictures;

/// <summary>Frames that are shown one after the other.</summary>
public sealed class OvAnimation : OvObject
{
    [Wire] public int AnimationId { get; set; }
    [Wire] public string Key { get; set; } = "";
    [Wire("AnimationSprites")] public List<int> AnimationSpriteIds { get; set; } = [];
    [Wire] public int Duration { get; set; } // frames of the whole run
    [Wire] public AnimationEffectType AnimationEffectType { get; set; }

    /// <summary>The frames in their order; none in the place of a picture that isn't known yet.</summary>
    public IReadOnlyList<SpriteDesign?> AnimationSprites
    {
        get => field ?? Resolve();
        set;
    }

    private SpriteDesign?[] Resolve()
    {
        SpriteDesign?[] frames = [.. AnimationSpriteIds.Select(Lookups.Current.Find<SpriteDesign>)];
        if (!frames.Contains(null)) AnimationSprites = frames;
        return frames;
    }
}
