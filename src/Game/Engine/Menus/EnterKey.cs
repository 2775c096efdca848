namespace Orvane.Game.Engine.Menus;

/// <summary>On a button: Enter presses it, too, when it ends a text field beside it.</summary>
public sealed class EnterKey : Component
{
    protected override void Start()
    {
        foreach (TextField field in Object.Parent!.GetAllBelow<TextField>()) field.Ended += _ => Press();
    }

    private void Press()
    {
        // A message that has opened meanwhile has the key for itself.
        if (AlertController.IsAnyAlertOpen) return;
        Keyboard keys = Stage.Keyboard;
        if (!keys.WasPressed(Key.Enter) && !keys.WasPressed(Key.PadEnter) || Object.Get<Button>() is not { IsUsable: true } button) return;
        // What the button opens isn't answered by the same press.
        AlertController.UpdateInputDelayDate();
        button.TryClick();
    }
}
