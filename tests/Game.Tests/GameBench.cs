using Orvane.Game.Engine.Media;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Game.Tests;

internal static class GameBench
{
    /// <summary>The game with the content that players get.</summary>
    public static Bench New() => new(new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content")), typeof(DrawnSprites).Assembly);
}
