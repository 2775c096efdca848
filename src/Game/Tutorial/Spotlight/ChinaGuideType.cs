namespace Orvane.Game.Tutorial.Spotlight;

/// <summary>The shape of the spotlight.</summary>
public enum ChinaGuideType
{
    Rect = 0,
    Circle = 1,
}
