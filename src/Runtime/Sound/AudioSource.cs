namespace Orvane.Runtime;

/// <summary>Plays one clip at a time, at its own volume. Hiding or disabling it silences it.</summary>
public sealed class AudioSource : Component
{
    /// <summary>A sound at the edge of the screen is still heard a little on the other side.</summary>
    private const float WidestPan = 0.8f;

    /// <summary>
    /// What loops without a seam may also be played once. Then it has no end of its own, so every clip is led out: for so long, or for
    /// that share of a short one.
    /// </summary>
    private const float EndSeconds = 0.3f, EndShare = 0.125f;

    private AudioClip? clip;
    private IVoice? voice;
    private float volume = 1, heard;
    private double startsAt, stopsAt, endsByItself;

    public bool Loops { get; set; }

    /// <summary>The sound comes from the place where the player sees the object, otherwise from everywhere.</summary>
    public bool HasPlace { get; set; }

    /// <summary>Which loudspeaker is heard more: from -1, on the left, to 1, on the right.</summary>
    public float Pan => Math.Clamp(Aside, -1, 1) * WidestPan;

    /// <summary>From -1 at the left edge of the screen to 1 at the right one, and on beyond them.</summary>
    private float Aside => HasPlace && Stage.FindView(Object) is { } view
        ? 2 * view.ToScreen(Box.WorldPosition, Box.WorldDepth).X / Stage.Screen.Width - 1 : 0;

    /// <summary>Another clip ends the one that plays.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            Stop();
            clip = value;
        }
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            if (voice != null) Mix();
        }
    }

    /// <summary>True from the call of <see cref="Play"/> on, also while the start is still to come.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Plays the clip from its beginning.</summary>
    /// <param name="after">Seconds until it starts.</param>
    /// <param name="lasting">Seconds after its start at which it stops; 0 lets it end by itself.</param>
    public void Play(float after = 0, float lasting = 0)
    {
        Stop();
        if (clip == null || !IsRunning) return;
        startsAt = Stage.Clock.RealNow + after;
        stopsAt = lasting > 0 ? startsAt + lasting : double.PositiveInfinity;
        IsPlaying = true;
        Follow();
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
        IsPlaying = false;
    }

    /// <summary>Brings the volume to another one, evenly.</summary>
    public Tween Fade(float to, float seconds) => Stage.Tweens.Value(Object, Volume, to, seconds, value => Volume = value);

    protected internal override void Update()
    {
        if (IsPlaying) Follow();
    }

    protected internal override void OnDisable() => Stop();

    private void Follow()
    {
        double now = Stage.Clock.RealNow;
        // What ends by itself has had its time; music goes on.
        if (Loops && voice is { IsLost: true }) voice = null;
        if (voice == null && now >= startsAt && clip!.IsReady)
        {
            endsByItself = Loops ? double.PositiveInfinity : now + clip.Seconds;
            voice = clip.Play(heard = VolumeAt(now), Loops);
        }
        if (voice != null) Mix();
        if (now >= stopsAt) Stop();
        // What the loudspeaker still holds of a clip that ends by itself may be heard.
        else if (voice != null && now >= endsByItself)
        {
            voice = null;
            IsPlaying = false;
        }
    }

    private void Mix()
    {
        if (HasPlace) voice!.Pan = Pan;
        float now = VolumeAt(Stage.Clock.RealNow);
        if (now != heard) voice!.Volume = heard = now;
    }

    /// <summary>What happens beyond the edge of the screen is further away.</summary>
    private float VolumeAt(double now)
    {
        float left = (float)(endsByItself - now), end = left < EndSeconds ? Math.Min(EndSeconds, clip!.Seconds * EndShare) : 0;
        return volume * (left < end ? Math.Max(0, left / end) : 1) / Math.Max(1, Math.Abs(Aside));
    }
}
