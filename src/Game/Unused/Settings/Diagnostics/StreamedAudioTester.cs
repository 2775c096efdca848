namespace Orvane.Game.Settings.Diagnostics;

/// <summary>Whether a text can be heard.</summary>
public sealed class StreamedAudioTester : Component
{
    public string textToSpeech = "";

    public void Test() => SoundManager.Instance.PlaySoundForText(textToSpeech);
}
