namespace Orvane.Game.Engine.Config;

public static partial class FeatureManager
{
    /// <summary>The settings from outside have been applied.</summary>
    public static bool featureUpdated => updated.Value;
}
