namespace Orvane.Desktop;

/// <summary>Why the game cannot start, in words for the player.</summary>
internal class LaunchException(string message) : Exception(message);
