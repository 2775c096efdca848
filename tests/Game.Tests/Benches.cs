global using Orvane.Runtime;

namespace Orvane.Game.Tests;

internal static class Benches
{
    private static readonly string[] greetings = ["RewardsAlertPanel(Clone)", "AlertPanel(Clone)"];

    private static readonly Lazy<(string Path, byte[] Bytes)[]> kit = new(static () =>
    {
        IFiles shipped = TestServer.Shipped;
        return [.. ((string[])["art/index.json", "designs/Sprites.xml", .. shipped.List("templates"), .. shipped.List("texts")])
            .Select(path => (path, shipped.Read(path)))];
    });

    /// <summary>The game as players get it, without a server.</summary>
    public static Bench Shipped() =>
        new(TestServer.Shipped, typeof(Game.Startup.GameLookups).Assembly);

    /// <summary>A game with the test's own templates and nothing else.</summary>
    public static Bench With(params (string Name, string Xml)[] templates) => Of(MemoryFiles.Blank(), templates);

    /// <summary>The test's own templates beside the shipped ones, so that they can use the kit.</summary>
    public static Bench ShippedWith(params (string Name, string Xml)[] templates)
    {
        MemoryFiles content = new();
        foreach ((string path, byte[] bytes) in kit.Value) content.Write(path, bytes);
        return Of(content, templates);
    }

    /// <summary>A game with texts in other languages than the shipped ones.</summary>
    public static Bench Speaking(params string[] languages)
    {
        MemoryFiles content = MemoryFiles.Blank();
        foreach (string language in languages) content.Write($"texts/{language}.xml", "<Texts/>"u8);
        return Of(content, []);
    }

    /// <summary>Takes away what tells of a gift or of attacks since the last visit: it lies over all else.</summary>
    public static void PutGiftAside(this Bench game)
    {
        foreach (string told in greetings.Where(game.IsShown)) game.Do(() => game.Named(told).Destroy());
        game.Run(0.1f);
    }

    /// <summary>Gives a manager one of its tables as the server sends it.</summary>
    public static void Read<T>(this DesignManager<T> manager, string table) where T : DesignManager<T>, new() =>
        manager.OnParsingDesignFromUnionContainer(AllDesignsUnionContainer.LoadFromText($"<ListAllDesigns>{table}</ListAllDesigns>")!);

    private static Bench Of(MemoryFiles content, (string Name, string Xml)[] templates)
    {
        foreach ((string name, string xml) in templates)
            content.Write($"templates/{name}.xml", System.Text.Encoding.UTF8.GetBytes(xml));
        return new Bench(content, typeof(Game.Startup.GameLookups).Assembly, typeof(Benches).Assembly);
    }
}
