using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Crew;

/// <summary>The same for several pictures of a menu at once, but for the line around them.</summary>
public class SpriteOutlineImageGroup : SpriteOutline
{
    private bool isPlain;

    public List<Image> Parts { get; set; } = [];

    protected override Image[] Pictures => isPlain ? [] : [.. Parts];

    public override void UpdateColor()
    {
        AddMaterial();
        Set(ShaderController.OuterOutlineFadeRange, 0);
    }

    /// <summary>Draws the pictures plainly, for good.</summary>
    public override void UnsetMaterial()
    {
        base.UnsetMaterial();
        isPlain = true;
    }
}
