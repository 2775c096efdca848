using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Crew;

/// <summary>One outline for all pictures of a crew member in a menu, with what it wears.</summary>
public sealed class SpriteOutlineImageGroupWithChildren : SpriteOutlineImageGroup
{
    protected override Image[] Pictures => [.. base.Pictures.SelectMany(part => part.Object.GetAllBelow<Image>())];

    public override void UpdateColor()
    {
        AddMaterial();
        Set(ShaderController.OuterOutlineWidthFloat, OutlineSize);
        Set(ShaderController.OuterOutlineColorColor, OutlineColor);
    }
}
