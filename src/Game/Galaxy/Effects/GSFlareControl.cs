namespace Orvane.Game.Galaxy.Effects;

/// <summary>A star that flares up for a moment.</summary>
public sealed class GSFlareControl : Component
{
    public List<Particles> particle = [];

    /// <summary>In seconds. A flare that burns now isn't changed.</summary>
    public void SetDuration(float duration)
    {
        if (duration <= 0) return;
        foreach (Particles one in particle)
            if (!one.IsPlaying) one.Duration = duration;
    }

    public void Play()
    {
        Object.Active = true;
        foreach (Particles one in particle) one.Play();
    }
}
