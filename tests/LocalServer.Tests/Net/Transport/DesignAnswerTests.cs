using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs;
using Orvane.Model.Designs.Bundles;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Payloads;

namespace Orvane.ServerTests.Net.Transport;

public sealed class DesignAnswerTests : IAsyncDisposable
{
    private readonly OwnServer server = new();

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task Every_table_can_be_had_alone()
    {
        foreach (DesignTableEntry table in DesignTableCatalog.Tables)
        {
            XElement reply = await server.Ask(table.Path);
            XElement list = reply.Element(table.Table)!;
            Assert.Equal((table.Reply, (string?)list.Attribute("version")), (reply.Name.LocalName, (string?)reply.Attribute("version")));
            Assert.True(list.HasElements, table.Table);
        }
    }

    [Theory]
    [InlineData("ListAllStaticDesigns", 33)]
    [InlineData("ListAllDynamicDesigns", 3)]
    [InlineData("ListAllDesigns6", 36)]
    public async Task All_tables_come_in_one_compressed_reply(string path, int lists)
    {
        string packed = await server.Read($"/DesignService/{path}");
        Assert.Matches("^[A-Za-z0-9+/=]+$", packed);
        XElement bundle = XElement.Parse(GZipHelper.DecompressToStringFromBase64String(packed, out _));
        Assert.Equal(lists, bundle.Elements().Count(list => (int)list.Attribute("version")! > 0 && list.HasElements));
    }

    [Fact]
    public async Task Pictures_go_by_the_numbers_that_the_other_tables_use()
    {
        string packed = await server.Read("/DesignService/ListAllStaticDesigns");
        StaticDesignsUnionContainer designs =
            StaticDesignsUnionContainer.LoadFromText(GZipHelper.DecompressToStringFromBase64String(packed, out _))!;
        Dictionary<int, SpriteDesign> sprites = designs.SpriteContainer!.Records.ToDictionary(sprite => sprite.SpriteId);
        Assert.All(designs.RoomDesignsContainer!.Records, room => Assert.Contains(room.ImageSpriteId, sprites));
        HashSet<int> animations = [.. designs.AnimationContainer!.Records.Select(animation => animation.AnimationId)];
        Assert.All(designs.ShipDesignContainer!.Records.Where(hull => hull.ThrustLineAnimationId != 0),
            hull => Assert.Contains(hull.ThrustLineAnimationId, animations));
        Assert.All(designs.AnimationContainer!.Records.SelectMany(animation => animation.AnimationSpriteIds),
            id => Assert.Contains(id, sprites));
        OvAnimation fire = designs.AnimationContainer.Records.First(animation => animation.Key == "ShipDestroy");
        Assert.Equal("effect/explosion/large#2", sprites[fire.AnimationSpriteIds[1]].SpriteKey);
    }

    [Fact]
    public async Task Tables_speak_the_language_that_is_asked_for_and_say_the_same_to_programs()
    {
        XElement english = await Bundle("");
        XElement german = await Bundle("?LanguageKey=de");
        Assert.Equal("Bergbaulaser Stufe 1", NameOf(german, 6));
        Assert.Equal("Mining Laser Lv.1", NameOf(english, 6));
        Assert.Equal(ForPrograms(english), ForPrograms(german));
        Assert.Equal(english.ToString(), (await Bundle("?LanguageKey=../de")).ToString());

        static string? NameOf(XElement bundle, int room) =>
            (string?)bundle.Descendants("RoomDesign").First(row => (int)row.Attribute("RoomDesignId")! == room).Attribute("RoomName");
        static IEnumerable<(XName, string)> ForPrograms(XElement bundle) =>
            bundle.Descendants().Attributes().Where(attribute => !Phrasebooks.IsShown(attribute.Name.LocalName))
                .Select(attribute => (attribute.Name, attribute.Value));
        async Task<XElement> Bundle(string query) =>
            XElement.Parse(GZipHelper.DecompressToStringFromBase64String(await server.Read($"/DesignService/ListAllDesigns6{query}"),
                out _));
    }

    [Theory]
    [InlineData("2026-03-31", "2026-01-01", "2026-04-01")]
    [InlineData("2026-04-01", "2026-04-01", "2026-07-01")]
    public void One_season_runs_and_the_next_ones_are_announced(string today, string begin, string end)
    {
        DateTime now = DateTime.Parse(today);
        DesignTables tables = DesignTables.Shipped.At(now);
        SeasonDesign[] seasons = [.. tables.All<SeasonDesign>().OrderBy(season => season.FromDate)];
        Assert.Single(seasons, season => season.FromDate <= now && now < season.EndDate);
        Assert.Equal((DateTime.Parse(begin), DateTime.Parse(end)), (seasons[0].FromDate, seasons[0].EndDate));
        Assert.Equal(seasons[0].EndDate, seasons[1].FromDate);
        Assert.Single(tables.All<ChallengeDesign>(), challenge => now < challenge.EndDate);
    }
}
