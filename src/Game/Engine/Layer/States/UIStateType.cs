/*
 * Names the states normal and highlighted; an unset value is None.
 */
namespace Orvane.Game.Engine.Layer.States;

public enum UIStateType { None = 0, Normal = 1, Highlight = 2 }
