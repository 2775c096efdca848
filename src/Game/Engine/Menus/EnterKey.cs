namespace Orvane.Game.Engine.Menus;

/// <summary>Beside the button that leads on: Enter presses it, too, while nothing lies above.</summary>
public sealed class EnterKey : Component
{
    /// <summary>It only turns a page, so that Space will do as well.</summary>
    public bool TurnsPage { get; set; }

    /// <summary>False when nothing there leads on.</summary>
    public static bool Press(SceneObject around, bool isSpace) => around.GetAllBelow<EnterKey>()
        .LastOrDefault(key => key.Object.IsShown && (key.TurnsPage || !isSpace) && key.Object.Get<Button>()!.Interactable) is { } next
        && next.Object.Get<Button>()!.TryClick();
}
