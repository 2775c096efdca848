namespace Orvane.Runtime;

/// <summary>How the game fills the monitor. Stored settings hold these numbers.</summary>
public enum WindowMode { FullScreen = 0, Borderless = 1, Maximized = 2, Windowed = 3 }
