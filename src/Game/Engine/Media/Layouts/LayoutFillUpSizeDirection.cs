namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>The side on which room is filled up.</summary>
public enum LayoutFillUpSizeDirection { Left = 0, Right = 1, Top = 2, Bot = 3 }
