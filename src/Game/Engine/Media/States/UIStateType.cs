/*
 * None is a new controller's value, so its first switch to another look is applied.
 */
namespace Orvane.Game.Engine.Media.States;

public enum UIStateType { None = 0, Normal = 1, Highlight = 2 }
