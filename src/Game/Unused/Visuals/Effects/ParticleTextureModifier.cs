/*
 * Swaps the sprite of the particles on its object; null brings defaultTexture and a warning.
 */
namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets the particles on its object look otherwise.</summary>
public sealed class ParticleTextureModifier : Component
{
    public Sprite? defaultTexture;

    public void ChangeTexture(Sprite? texture)
    {
        if (texture == null)
            OvsDebug.LogWarning($"ParticleTextureModifier: --Trying to change texture with null value. Use default texture - {defaultTexture?.Name}");
        // Without Particles here nothing changes; with both sprites null, null is set.
        Object.Get<Particles>()?.Sprite = texture ?? defaultTexture;
    }
}
