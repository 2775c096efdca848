namespace Orvane.Game.Settings.Controls;

/// <summary>Beside a text field: tells when the player ends it with Enter, but not when they turn to something else.</summary>
public sealed class InputEnterKeyAdapter : Component
{
    public Action? OnEnterPress;

    protected override void Awake() => Object.Get<TextField>()!.Ended += _ =>
    {
        // A message that has opened meanwhile has the key for itself.
        if (!AlertController.IsAnyAlertOpen && (Stage.Keyboard.WasPressed(Key.Enter) || Stage.Keyboard.WasPressed(Key.PadEnter)))
            OnEnterPress?.Invoke();
    };
}
