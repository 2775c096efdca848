namespace Orvane.Game.Engine.Shared;

/// <summary>How a duration is written.</summary>
public enum TimeFormat
{
    /// <summary>"2h 5m"</summary>
    Suffix = 0,

    /// <summary>"02:05:00"</summary>
    NoSuffix = 1,

    /// <summary>"2h+"</summary>
    Single = 2,
}
