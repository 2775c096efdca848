namespace Orvane.Game.Engine.Menus.Parts;

/// <summary>A speech bubble above somebody in the world, for a few seconds.</summary>
public sealed class DialogBehaviour : Component
{
    public SceneObject text = null!;
    public bool absolutePos = true;

    public void ShowDialogAtPosition(Vector2 position, string message, float duration) => Pending.Note();
    public void ShowDialogWithDuration(string message, float duration) => Pending.Note();
    public void Hide() => Object.Active = false;
}
