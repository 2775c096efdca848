namespace Orvane.Game.SeasonPass;

/// <summary>Shows the season points that the player has won.</summary>
public sealed class BPProgressTimelineUpdateController : MenuPanel
{
    public Action? OnCloseCallback;
}
