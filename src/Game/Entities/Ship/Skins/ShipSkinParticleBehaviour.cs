namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>Spreads the particles on its object over the hull, which is as large as the object above.</summary>
public sealed class ShipSkinParticleBehaviour : Component
{
    /// <summary>The area of the hull for each particle, in square units.</summary>
    public int particleDensityFactor;

    /// <summary>The particles look as the skin says.</summary>
    public bool useDynamicTexture = true;

    public bool useDynamicParticleDensity = true;
    public bool useResizeTexture = true;

    /// <summary>The part of the hull where they begin, in shares of its size; 0 leaves a length as it is.</summary>
    public Vector2 resizeTextureFactor = Vector2.One;

    private int maximumParticle;

    public void Activate(Sprite? texture)
    {
        if (!useDynamicTexture || texture == null || Object.Get<Particles>() is not { } particles) return;
        particles.Sprite = texture;
        Vector2 hull = Object.Parent?.Box.Size ?? default;
        Vector2 share = resizeTextureFactor;
        if (useResizeTexture)
            particles.Area = new(share.X > 0 ? share.X * hull.X : particles.Area.X, share.Y > 0 ? share.Y * hull.Y : particles.Area.Y);
        maximumParticle = particleDensityFactor == 0 ? 0 : (int)(hull.X * hull.Y) / particleDensityFactor;
        if (useDynamicParticleDensity) particles.Most = maximumParticle;
        particles.Clear();
        particles.Play();
    }

    public void SetParticleAlphaPercentage(float alpha)
    {
        Object.Alpha = Math.Clamp(alpha, 0, 1);
        if (alpha <= 0) Object.Get<Particles>()?.Clear();
    }

    /// <summary>A hull that is nearly transparent has fewer particles.</summary>
    public void SetParticleDensityPercentage(float percent)
    {
        if (useDynamicParticleDensity && Object.Get<Particles>() is { } particles) particles.Most = (int)(maximumParticle * percent);
    }
}
