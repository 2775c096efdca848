namespace Orvane.Game.Engine.Media;

public sealed partial class SoundManager
{
    public void PreloadSoundsByFiles(List<OvFile> files) => files.ForEach(PreloadSound);

    public void PreloadSound(OvFile file)
    {
        if (!IsMute && file.FileExtension != Unplayable) GetClip(soundAudioClipDict, file.AwsFilename, file);
    }
}
