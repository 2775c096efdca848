namespace Orvane.Game.Regional.Guide;

/// <summary>The shape of the light on what a step is about.</summary>
public enum ChinaGuideType { Rect = 0, Circle = 1 }
