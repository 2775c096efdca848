namespace Orvane.Game.Engine.Config;

public static partial class FeatureManager
{
    /// <summary>The settings from outside have been applied.</summary>
    public static bool featureUpdated => updated.Value;

    /// <summary>One of the servers on which the regional edition is tried out.</summary>
    public static bool IsTestServer => IsAt(Configuration.Deployment.ChinaDevURL) || IsPublicTest;
}
