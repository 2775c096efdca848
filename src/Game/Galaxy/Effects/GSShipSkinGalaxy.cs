namespace Orvane.Game.Galaxy.Effects;

/// <summary>The stars that drift over a ship with a galaxy skin.</summary>
public sealed class GSShipSkinGalaxy : Component
{
    /// <summary>The size is that of the hull's picture.</summary>
    public void Init(Vector2 textureSize, SceneObject exteriorSkin) => Pending.Note();

    public void SetParticleAlphaPercentage(float alpha) => Pending.Note();
}
