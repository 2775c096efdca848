namespace Orvane.Desktop;

/// <summary>Why the game cannot start, in words for the player.</summary>
internal sealed class LaunchException(string message) : Exception(message);
