namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>On which side of the screen a bar stands.</summary>
public enum PaddingEnum { None = 0, Left = 1, Right = 2, Max = 3 }
