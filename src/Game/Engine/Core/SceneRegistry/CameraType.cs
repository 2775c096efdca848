namespace Orvane.Game.Engine.Core.SceneRegistry;

public enum CameraType
{
    /// <summary>Draws the menus.</summary>
    Ui = 0,

    /// <summary>Draws the scene's world.</summary>
    Scene = 1,
}
