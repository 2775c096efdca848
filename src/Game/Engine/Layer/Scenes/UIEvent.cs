/*
 * Tells a UIControllerInterface whether a menu or alert opened or closed.
 */
namespace Orvane.Game.Engine.Layer.Scenes;

public enum UIEvent { None = 0, Opened = 1, Closed = 2 }
