namespace Orvane.Game.Engine.Media;

/// <summary>All that the player hears. Nothing sounds for the account that verifies battles.</summary>
public sealed partial class SoundManager : SingletonManager<SoundManager>, IOutlivesPlayer
{
    /// <summary>How many idle sources outlive a scene.</summary>
    private const int SpareSources = 5;

    /// <summary>A sound that begins so soon after the same one isn't played: nobody would hear two.</summary>
    private const double TogetherSeconds = 0.03;

    private const float HushSeconds = 0.5f;

    /// <summary>The pause between two clicks by which the player hears the volume while they change it.</summary>
    private const double SampleSeconds = 0.15;

    /// <summary>Sounds that no game can play.</summary>
    private const string Unplayable = ".caf";

    private readonly List<AudioSource> soundPool = [];
    private readonly Dictionary<string, AudioClip> soundAudioClipDict = [];

    /// <summary>When each clip was last begun.</summary>
    private readonly Dictionary<AudioClip, double> begun = [];

    private double lastBegun = -1, lastSample = -1;
    private Tween? hush;

    private static bool IsMute => Configuration.Instance.IsBattleVerificationUser;

    /// <summary>Kept for the next start. What sounds already ends as it began, so clicks tell how loud it is now.</summary>
    public float SoundVolume
    {
        get => Stage.Platform.Prefs.GetFloat("SoundVolume", 1);
        set
        {
            Stage.Platform.Prefs.Set("SoundVolume", value);
            if (Stage.Clock.RealNow - lastSample < SampleSeconds) return;
            lastSample = Stage.Clock.RealNow;
            Click();
        }
    }

    /// <summary>The sound of a press, for what is no button: those click by themselves.</summary>
    public static void Click() => Instance.PlaySound("Click.ogg");

    /// <summary>
    /// Plays "Click.ogg" or another sound once, everywhere or at a place. Null when nothing is to be
    /// heard. Times count from the second playing of a sound on: the start in seconds, the end in samples.
    /// </summary>
    public AudioSource? PlaySound(string? fileKey, Vector2 pos = default, float volMod = 1, bool loop = false, bool isGlobal = true,
        float startTime = 0, float endTime = 0)
    {
        if (IsMute || SoundVolume <= 0 || string.IsNullOrEmpty(fileKey)) return null;
        AudioSource source = GetAvailableSound();
        OvFile? file = FileManager.Instance.GetFileByName(fileKey);
        if (file?.FileExtension == Unplayable) return source;
        string name = file?.AwsFilename ?? fileKey;
        if (!soundAudioClipDict.ContainsKey(name)) startTime = endTime = 0;
        Play(source, GetClip(soundAudioClipDict, name, file), pos, volMod, loop, isGlobal, startTime, endTime);
        return source;
    }

    public void PlaySound(int id, Vector2 pos = default, float volMod = 1, bool loop = false, bool isGlobal = true)
    {
        if (IsMute || SoundVolume <= 0) return;
        if (FileManager.Instance.GetFileById(id) is not { } file || file.FileExtension == Unplayable) return;
        Play(GetAvailableSound(), GetClip(soundAudioClipDict, file.AwsFilename, file), pos, volMod, loop, isGlobal);
    }

    /// <summary>Plays a sound that comes from where the player sees that place.</summary>
    public void PlaySoundAt(string fileKey, Vector2 place, float volume = 1) => PlaySound(fileKey, place, volume, isGlobal: false);

    public void PlaySoundAt(int id, Vector2 place, float volume = 1) => PlaySound(id, place, volume, isGlobal: false);

    /// <summary>A source that plays nothing.</summary>
    public AudioSource GetAvailableSound() => soundPool.Find(source => source.Exists() && !source.IsPlaying) ?? AddSource();

    /// <summary>Gives back what the last scene's sounds held.</summary>
    public void ResetSoundMemoryPool()
    {
        soundPool.RemoveAll(source => !source.Exists());
        foreach (AudioSource idle in soundPool.Where(source => !source.IsPlaying).Skip(SpareSources)) idle.Object.Destroy();
    }

    protected override void Awake()
    {
        while (soundPool.Count < SpareSources) AddSource();
        // No press is silent: what doesn't sound otherwise clicks.
        Stage.Used = () =>
        {
            if (lastBegun < Stage.Clock.RealNow) Click();
        };
    }

    /// <summary>The game is silent while the player looks at another window.</summary>
    protected override void OnFocus(bool focused)
    {
        hush?.Stop();
        hush = Stage.Tweens.Value(Object, focused ? 0f : 1, focused ? 1 : 0, HushSeconds, volume => Stage.Platform.Audio.Volume = volume);
    }

    private AudioSource AddSource()
    {
        AudioSource source = Stage.Create("sound", Object).Add<AudioSource>();
        soundPool.Add(source);
        return source;
    }

    private void Play(AudioSource source, AudioClip? clip, Vector2 pos, float volMod, bool loop, bool isGlobal,
        float startTime = 0, float endTime = 0)
    {
        // Five rooms that are emptied together make one sound, not one that is five times as loud; so do a button and what it closes.
        if (clip == null || !loop && startTime == 0 && Stage.Clock.RealNow - begun.GetValueOrDefault(clip, -1) < TogetherSeconds) return;
        begun[clip] = lastBegun = Stage.Clock.RealNow;
        source.Box.WorldPosition = pos;
        source.Clip = clip;
        source.Volume = volMod * SoundVolume;
        source.Loops = loop;
        source.HasPlace = !isGlobal;
        source.Play(startTime, endTime > 0 ? endTime / clip.SampleRate : 0);
    }
}
