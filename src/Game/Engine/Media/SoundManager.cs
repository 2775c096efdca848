namespace Orvane.Game.Engine.Media;

/// <summary>All that the player hears. Nothing sounds for the account that verifies battles.</summary>
public sealed partial class SoundManager : SingletonManager<SoundManager>
{
    /// <summary>Plays "Click.ogg" or another sound once, everywhere or at a place. None when nothing is to be heard.</summary>
    public AudioSource? PlaySound(string? fileKey, Vector2 pos = default, float volMod = 1, bool loop = false, bool isGlobal = true,
        float startTime = 0, float endTime = 0) => Pending.Noted<AudioSource?>(null);

    public void PlaySound(int id, Vector2 pos = default, float volMod = 1, bool loop = false, bool isGlobal = true,
        float startTime = 0, float endTime = 0) => Pending.Note();

    /// <summary>Lets the spoken form of a text be heard, where there is one.</summary>
    public void PlaySoundForText(string text, Vector2 pos = default, float volMod = 1, bool loop = false, bool isGlobal = true) =>
        Pending.Note();

    public void PreloadSoundsByFiles(List<OvFile> files) => Pending.Note();
    public void PreloadSound(OvFile file) => Pending.Note();

    /// <summary>Gives back what the last scene's sounds held.</summary>
    public void ResetSoundMemoryPool() => Pending.Note();
}
