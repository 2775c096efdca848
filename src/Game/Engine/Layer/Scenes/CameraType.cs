/*
 * Tells SceneControllerInterface.GetCamera which camera of the scene is wanted.
 */
namespace Orvane.Game.Engine.Layer.Scenes;

public enum CameraType { UI = 0, Main = 1, Scene = 2, Background = 3 }
