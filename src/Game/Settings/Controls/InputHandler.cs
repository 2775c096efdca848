namespace Orvane.Game.Settings.Controls;

/// <summary>Moves a camera as the player drags, pinches, scrolls or holds a key.</summary>
public sealed class InputHandler;
