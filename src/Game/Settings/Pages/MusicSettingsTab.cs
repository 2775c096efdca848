/*
 * Sets music and sound volume straight on the SoundManager and stores the haptic choice at once.
 * Nothing here enters the buffer, so the page has no pending changes to apply or discard.
 */
namespace Orvane.Game.Settings.Pages;

/// <summary>How loud the game is. The player hears it while the slider moves.</summary>
public sealed class MusicSettingsTab : SerializableSettingTab
{
    private Slider musicSlider = null!, soundSlider = null!;
    private Text musicText = null!, soundText = null!, hapticText = null!;

    public void UpdateMusicVolume()
    {
        // Written before the redraw, because UpdateButtonStates reads the volume back from the
        // SoundManager and not from the slider.
        SoundManager.Instance.MusicVolume = musicSlider.Value;
        UpdateButtonStates();
    }

    public void UpdateSoundVolume()
    {
        SoundManager.Instance.SoundVolume = soundSlider.Value;
        UpdateButtonStates();
    }

    /// <summary>Stored the other way round.</summary>
    public void ToggleHapticFeedback() => Store("HapticFeedbackDisabled", Settings.HapticFeedbackEnabled);

    public override void UpdateButtonStates()
    {
        Show(musicSlider, musicText, SoundManager.Instance.MusicVolume);
        Show(soundSlider, soundText, SoundManager.Instance.SoundVolume);
        hapticText.Value = StateOf("Haptic Feedback", Settings.HapticFeedbackEnabled);
        base.UpdateButtonStates();
    }

    protected override void Awake() => UpdateButtonStates();

    /// <summary>
    /// Puts slider and percentage on the same volume, so the two can't drift apart.
    /// </summary>
    private static void Show(Slider slider, Text text, float volume)
    {
        slider.Show(volume);
        text.Value = volume.ShareInPercent();
    }
}
