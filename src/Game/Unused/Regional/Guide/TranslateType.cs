namespace Orvane.Game.Regional.Guide;

/// <summary>How the light comes to its next place.</summary>
public enum TranslateType
{
    Direct = 0,

    /// <summary>The pointer glides.</summary>
    Slow = 1,
}
