namespace Orvane.Game.Engine.Media;

/// <summary>One track at a time, with a soft change to the next.</summary>
public sealed partial class SoundManager
{
    /// <summary>The change takes two seconds unless the caller wants another time.</summary>
    public void PlayMusic(string fileKey, float volMod = 1, float transitionOverride = 0) => Pending.Note();

    public void PreloadMusic(string fileKey) => Pending.Note();
    public void StopMusic() => Pending.Note();
    public void ResetMusicSources() => Pending.Note();

    /// <summary>For the settings, while the player moves the slider.</summary>
    public void SetCurrentMusicSourceVolume(float volume) => Pending.Note();

    public void SetNewMusicSourceVolume(float volume) => Pending.Note();
}
