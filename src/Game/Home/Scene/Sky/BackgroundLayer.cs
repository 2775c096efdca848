namespace Orvane.Game.Home.Scene.Sky;

/// <summary>How far behind the ship something passes by.</summary>
public enum BackgroundLayer
{
    Far = 0,
    Medium = 1,
    Close = 2,
}
