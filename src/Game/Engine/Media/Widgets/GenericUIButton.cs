/*
 * Runs a replaceable action on a click, after its sound.
 */
namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A button whose owner says what it does.</summary>
public sealed class GenericUIButton : Component
{
    private const string Usual = "Click.ogg";

    private Action? buttonAction;
    private string buttonSound = Usual;

    /// <summary>
    /// Leaving out the sound brings back the usual one, even where another was set before.
    /// </summary>
    public void SetButtonAction(Action? action, string clickSoundLink = Usual)
    {
        buttonAction = action;
        buttonSound = clickSoundLink;
    }

    public void ButtonClicked()
    {
        // Without an action the click makes no sound here either.
        if (buttonAction == null) return;
        SoundManager.Instance.PlaySound(buttonSound);
        buttonAction();
    }
}
