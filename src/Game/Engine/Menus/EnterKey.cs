namespace Orvane.Game.Engine.Menus;

/// <summary>On the button that leads on: Enter presses it, too, while nothing lies above, or when it ends a text field beside it.</summary>
public sealed class EnterKey : Component
{
    /// <summary>It only turns a page, so that Space will do as well.</summary>
    public bool TurnsPage { get; set; }

    /// <summary>False when nothing there leads on.</summary>
    public static bool Press(SceneObject around, bool isSpace) => around.GetAllBelow<EnterKey>()
        .LastOrDefault(key => key.Object.IsShown && (key.TurnsPage || !isSpace) && key.Object.Get<Button>()!.IsUsable) is { } next
        && next.Press();

    protected override void Start()
    {
        foreach (TextField field in Object.Parent!.GetAllBelow<TextField>()) field.Ended += _ => EndText();
    }

    private void EndText()
    {
        // A message that has opened meanwhile has the key for itself.
        if (Object.IsShown && !AlertController.IsAnyAlertOpen
            && (Stage.Keyboard.WasPressed(Key.Enter) || Stage.Keyboard.WasPressed(Key.PadEnter))) Press();
    }

    private bool Press()
    {
        // What the button opens isn't answered by the same press.
        AlertController.UpdateInputDelayDate();
        Stage.Keyboard.UsePresses();
        return Object.Get<Button>()!.TryClick();
    }
}
