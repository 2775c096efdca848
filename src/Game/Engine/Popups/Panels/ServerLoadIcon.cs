namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The scene's sign that a request is under way.</summary>
public sealed class ServerLoadIcon : Component
{
    /// <summary>The pictures of its animation stay in memory.</summary>
    public bool persistSprites;

    /// <summary>Shown, or on the way to it.</summary>
    public bool isActive { get; private set; }

    public void Show() => SetActiveState(true);
    public void Hide() => SetActiveState(false);

    public void SetActiveState(bool state)
    {
        Pending.Note();
        isActive = state;
    }
}
