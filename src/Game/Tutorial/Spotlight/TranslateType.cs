namespace Orvane.Game.Tutorial.Spotlight;

/// <summary>How the spotlight reaches its next target.</summary>
public enum TranslateType
{
    Direct = 0,
    Slow = 1,
}
