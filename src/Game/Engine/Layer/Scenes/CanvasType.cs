/*
 * Tells SceneControllerInterface.GetUICanvas which canvas is wanted; the answer may be null.
 */
namespace Orvane.Game.Engine.Layer.Scenes;

public enum CanvasType { Overlay = 0, Camera = 1 }
