using Orvane.Headless;

namespace Orvane.Runtime.Tests;

internal static class Benches
{
    /// <summary>A bench with nothing but the given templates.</summary>
    public static Bench With(params (string Name, string Xml)[] templates)
    {
        MemoryFiles content = new();
        foreach ((string name, string xml) in templates)
            content.Write($"templates/{name}.xml", System.Text.Encoding.UTF8.GetBytes(xml));
        return new Bench(content, typeof(Benches).Assembly);
    }
}
