namespace Orvane.Game.Engine.Config;

public static class BuildInfo
{
    /// <summary>The server's settings name the oldest version that may still play.</summary>
    public const string Version = "1.0.0";

    public const int BUILD_NUMBER = 13908;
}
