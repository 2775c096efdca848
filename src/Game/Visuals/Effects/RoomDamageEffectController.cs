namespace Orvane.Game.Visuals.Effects;

/// <summary>Sparks and debris of a room that was hit.</summary>
public sealed class RoomDamageEffectController : Component, MemoryPoolObject
{
    private PoolUse use;

    public bool InUse { get => use.InUse; set => use.InUse = value; }
    public bool CanReuse => use.CanReuse;

    /// <summary>Plays the effect for some seconds and gives it back.</summary>
    public void ResetEffect(float duration)
    {
        foreach (Particles particles in Object.GetAllBelow<Particles>())
        {
            particles.Clear();
            particles.Play();
        }
        Object.After(duration, Release);
    }

    private void Release()
    {
        use.Release();
        Object.Active = false;
    }
}
