namespace Orvane.Game.Engine.Menus;

/// <summary>A panel should be shown by itself, but the player has nothing that it could be about.</summary>
public sealed class NoSampleException(MenuPanel panel, Exception cause)
    : Exception($"The player has nothing that {panel.GetType().Name} could be about.", cause);
