global using Orvane.Runtime;
using Orvane.Headless;

namespace Orvane.Game.Tests;

internal static class Benches
{
    /// <summary>The game as players get it, without a server.</summary>
    public static Bench Shipped() =>
        new(new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content")), typeof(Game.Net.Transport.SimpleManager).Assembly);

    /// <summary>A game with the test's own templates and nothing else.</summary>
    public static Bench With(params (string Name, string Xml)[] templates)
    {
        MemoryFiles content = new();
        foreach ((string name, string xml) in templates)
            content.Write($"templates/{name}.xml", System.Text.Encoding.UTF8.GetBytes(xml));
        return new Bench(content, typeof(Game.Net.Transport.SimpleManager).Assembly, typeof(Benches).Assembly);
    }
}
