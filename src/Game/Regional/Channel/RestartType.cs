namespace Orvane.Game.Regional.Channel;

/// <summary>Why the game starts again; the loading scene greets the player accordingly.</summary>
public enum RestartType
{
    None = 0,
    Default = 1,
    LevelUp = 2,
    Error = 3,
}
