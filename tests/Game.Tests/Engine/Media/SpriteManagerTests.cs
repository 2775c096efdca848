using Orvane.Game.Engine.Media;
using Orvane.Headless;
using Orvane.Model.Designs.Bundles;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Crew;

namespace Orvane.Game.Tests.Engine.Media;

public sealed class SpriteManagerTests
{
    private readonly Bench bench = Benches.Shipped();
    private static SpriteManager Manager => SpriteManager.Instance;

    [Fact]
    public void The_games_own_pictures_are_known_before_any_server_has_answered()
    {
        SpriteDesign coin = SpriteManager.GetSpriteByKey("iconCash")!;
        Assert.Equal(("item/currency/ridudiv/16", 16, 16), (coin.EngineSprite.Name, coin.Width, coin.Height));
        Assert.Equal("effect/missing", Manager.GetSpriteById(8028)?.EngineSprite.Name);
        Assert.Equal((null, null, null),
            (SpriteManager.GetSpriteByKey("   "), SpriteManager.GetSpriteByKey("nothing"), Manager.GetSpriteById(0)));
    }

    [Fact]
    public void Of_several_sprites_with_one_key_or_id_the_first_counts()
    {
        const string sprites = """
            <Sprites version="7"><Sprite SpriteId="5" SpriteKey="hat"/><Sprite SpriteId="6" SpriteKey="hat"/>
            <Sprite SpriteId="5" SpriteKey="shoe"/><Sprite SpriteId="9" SpriteKey="room/reactor/on"/>
            <Sprite SpriteId="0" SpriteKey="none"/></Sprites>
            """;
        Manager.ParseSprites(sprites);
        Manager.ParseSprites(sprites);
        Assert.Equal((5, 6, 5),
            (SpriteManager.GetSpriteByKey("hat")!.SpriteId, Manager.GetSpriteById(6)!.SpriteId,
                SpriteManager.GetSpriteByKey("shoe")!.SpriteId));
        Assert.Equal("room/reactor/on", Manager.GetSpriteById(9)!.EngineSprite.Name);
        Assert.Equal(bench.Stage.Sprites.Missing, Manager.GetSpriteById(6)!.EngineSprite);
        Assert.Null(Manager.GetSpriteById(0));
        Assert.Equal((4, 4), (Manager.GetSpriteDictionaryById().Count, Manager.GetSpriteDictionaryByKey().Count));
        Assert.True(Manager.HasLoadedDesignsHelper("Sprites"));
        Assert.Equal(7, bench.Stage.Platform.Prefs.GetInt(Game.Engine.Config.Configuration.Instance.Server + "SpriteVersion"));
    }

    [Fact]
    public void A_table_that_cannot_be_had_leaves_the_one_in_memory()
    {
        List<string> answers = [];
        Manager.ParseSprites("""<Sprites><Sprite SpriteId="5" SpriteKey="hat"/></Sprites>""");
        Manager.DownloadSprites(ended => answers.Add(ended.Message));
        bench.Settle();
        Assert.Equal("Connection Failure.", Assert.Single(answers));
        Manager.OnParsingDesignFromUnionContainer(new DynamicDesignsUnionContainer());
        bench.Settle();
        Assert.NotNull(SpriteManager.GetSpriteByKey("hat"));
    }

    [Fact]
    public void A_table_that_came_in_a_bundle_is_kept_for_the_next_start()
    {
        List<bool> heard = [];
        Manager.OnParsingDesignFromUnionContainer(new StaticDesignsUnionContainer
        {
            SpriteContainer = SpriteContainer.LoadFromText("<Sprites version='4'><Sprite SpriteId='5' SpriteKey='hat'/></Sprites>"),
        });
        Manager.ClearSpriteDictionaryByKey();
        Manager.ClearSpriteDictionaryById();
        Assert.Null(SpriteManager.GetSpriteByKey("hat"));
        Manager.LoadSprites(ended => heard.Add(ended.Succeeded && SpriteManager.GetSpriteByKey("hat") != null));
        bench.Settle();
        Assert.Equal([true], heard);
        Assert.Equal(4, bench.Stage.Platform.Prefs.GetInt(Game.Engine.Config.Configuration.Instance.Server + "SpriteVersion"));
    }

    public static TheoryData<Action, int[]> Releases => new()
    {
        {
            () => Manager.ClearEngineSpriteData([new ShipDesign { LiftSpriteId = 1, ThrustParticleSpriteId = 2, MiniShipSpriteId = 3 }]),
            [1, 2]
        },
        {
            () => Manager.ClearEngineSpriteData([new RoomDesign { ImageSpriteId = 1, ConstructionSpriteId = 4, LogoSpriteId = 99 }]),
            [1, 4]
        },
        {
            () => Manager.ClearEngineSpriteData([new CharacterDesign
            {
                ProfileSpriteId = 2,
                CharacterParts = { new OvCharacterPart { ActionSpriteId = 3 } },
            }]),
            [2, 3]
        },
        {
            () => Manager.ClearEngineSpriteData([new ItemDesign
            {
                LogoSpriteId = 1,
                CharacterPart = new OvCharacterPart { StandardSpriteId = 4 },
            }]),
            [1, 4]
        },
        { () => Manager.ClearEngineSpriteData([new ShipDesign()]), [] },
        { () => Manager.ClearEngineSpriteData(), [1, 2, 3, 4] },
    };

    [Theory]
    [MemberData(nameof(Releases))]
    public void What_a_screen_releases_is_cut_again_when_it_is_shown_again(Action release, int[] released)
    {
        Manager.ParseSprites("""
            <Sprites><Sprite SpriteId="1"/><Sprite SpriteId="2"/><Sprite SpriteId="3"/><Sprite SpriteId="4"/></Sprites>
            """);
        ShowAll();
        release();
        Manager.TrackingEngineSprites = true;
        ShowAll();
        ShowAll();
        Assert.Equal(released, Manager.TrackingSpriteDesigns.Select(sprite => sprite.SpriteId));
        Manager.ClearTrackingSprites();
        Assert.Empty(Manager.TrackingSpriteDesigns);
    }

    private static void ShowAll()
    {
        foreach (SpriteDesign sprite in Manager.GetSpriteDictionaryById().Values) _ = sprite.EngineSprite;
    }
}
