namespace Orvane.Game.Engine.Config;

public static class BuildInfo
{
    public const int BUILD_NUMBER = 13908;
}
