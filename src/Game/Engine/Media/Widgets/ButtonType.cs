namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>What a button or a thing in the scene stands for.</summary>
public enum ButtonType { None = 0, Room = 1, Character = 2, Module = 3, Item = 4 }
