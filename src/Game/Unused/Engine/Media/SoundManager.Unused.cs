/*
 * Fetches clips before they are needed and adjusts the sources that play music.
 */
namespace Orvane.Game.Engine.Media;

public sealed partial class SoundManager
{
    public void PreloadSoundsByFiles(List<OvFile> files) => files.ForEach(PreloadSound);

    public void PreloadSound(OvFile file)
    {
        // While muted, or for the unplayable extension, nothing is fetched.
        if (!IsMute && file.FileExtension != Unplayable) GetClip(soundAudioClipDict, file.AwsFilename, file);
    }

    public void SetCurrentMusicSourceVolume(float volume) => musicSource?.Volume = volume;
    public void StopMusicSource(AudioSource source) => source.Stop();

    public void ResetMusicSources()
    {
        // Two passes, so that every source is off before the first comes on again.
        foreach (AudioSource source in musicSources) source.Enabled = false;
        foreach (AudioSource source in musicSources) source.Enabled = true;
    }
}
