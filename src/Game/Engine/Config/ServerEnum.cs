namespace Orvane.Game.Engine.Config;

/// <summary>The servers that the game can talk to. Their names go into stored keys and folders.</summary>
public enum ServerEnum
{
    Dev = 0,
    Staging = 1,
    Test = 2,
    Backup = 3,
    Prod = 4,
    Prod1 = 5,
    Prod2 = 6,
    China = 7,
    ChinaDev = 8,
    ChinaTapTap = 9,
}
