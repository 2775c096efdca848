using System.Collections;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Engine.Media;

/// <summary>Lines that were spoken beforehand and lie on the file host, each named by the digest of its text.</summary>
public sealed partial class SoundManager
{
    private (AudioSource Source, AudioClip Clip)? speech;
    private Routine? speaking;

    /// <summary>Lets the spoken form of a text be heard, where there is one. A new line ends the one before it.</summary>
    public void PlaySoundForText(string text, Vector2 pos = default, float volMod = 1, bool loop = false, bool isGlobal = true)
    {
        if (IsMute || SoundVolume <= 0) return;
        StopSpeech();
        speaking = Run(Speak(text, pos, volMod, loop, isGlobal));
    }

    /// <summary>Also calls off a line that is still on its way. If another sound plays in its place by now, that goes on.</summary>
    public void StopSpeech()
    {
        speaking?.Stop();
        if (speech is { } last && last.Source.Exists() && last.Source.Clip == last.Clip) last.Source.Stop();
        speech = null;
    }

    private IEnumerator Speak(string text, Vector2 pos, float volMod, bool loop, bool isGlobal)
    {
        string address = $"{Configuration.Instance.AssetDownloadUrl}Speechify/{Checksums.Md5Sum(text)}.ogg";
        Task<byte[]> fetching = FileHost.Fetch(address);
        using IDisposable entry = Stage.Run.UnderWay.Add(fetching);
        yield return Wait.End(fetching);
        if (!fetching.IsCompletedSuccessfully)
        {
            OvsDebug.LogError($"Failed to play Speechify text from {address}\nError: {fetching.Exception?.InnerException?.Message}");
            yield break;
        }
        AudioSource source = GetAvailableSound();
        AudioClip clip = Stage.Platform.Audio.Read(address, () => fetching.Result);
        Play(source, clip, pos, volMod, loop, isGlobal);
        speech = (source, clip);
    }
}
