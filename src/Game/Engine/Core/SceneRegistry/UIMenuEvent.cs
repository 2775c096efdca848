namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>What happened to the stack of menu panels.</summary>
public enum UIMenuEvent
{
    None = 0,
    Opened = 1,
    Closed = 2,
}
