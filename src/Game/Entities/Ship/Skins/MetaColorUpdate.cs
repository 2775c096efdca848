using Orvane.Model.Shared;

namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>Gives the particles on its object the skin's color.</summary>
public sealed class MetaColorUpdate : MetaSkinBehaviour
{
    private Color[]? ownColors;

    public override void UpdateMetaBehaviour(ItemDesignMetadata metadata) => UpdateColor(metadata.MetaColor);

    /// <summary>Particles come and go as before. An empty color leaves them theirs.</summary>
    public void UpdateColor(RgbaColor color)
    {
        if (color == default || Object.Get<Particles>() is not { } particles) return;
        ownColors ??= particles.Colors;
        particles.Colors = [.. ownColors.Select(own => new Color(color.R, color.G, color.B, own.A))];
    }
}
