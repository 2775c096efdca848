namespace Orvane.Game.Tests.Engine.Media;

public sealed partial class SpriteManagerTests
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
        Manager.Read(sprites);
        Manager.Read(sprites);
        Assert.Equal((5, 6, 5),
            (SpriteManager.GetSpriteByKey("hat")!.SpriteId, Manager.GetSpriteById(6)!.SpriteId,
                SpriteManager.GetSpriteByKey("shoe")!.SpriteId));
        Assert.Equal("room/reactor/on", Manager.GetSpriteById(9)!.EngineSprite.Name);
        Assert.Equal(bench.Stage.Sprites.Missing, Manager.GetSpriteById(6)!.EngineSprite);
        Assert.Null(Manager.GetSpriteById(0));
        Assert.Equal(4, Manager.GetSpriteDictionaryById().Count);
        Assert.True(Manager.HasLoadedDesignsHelper("Sprites"));
        Assert.Equal(7, bench.Stage.Platform.Prefs.GetInt(Game.Engine.Config.Configuration.Instance.Server + "SpriteVersion"));
    }

    [Fact]
    public void A_table_that_cannot_be_had_leaves_the_one_in_memory()
    {
        List<string> answers = [];
        Manager.Read("""<Sprites><Sprite SpriteId="5" SpriteKey="hat"/></Sprites>""");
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
        Manager.GetSpriteDictionaryById().Clear();
        Manager.LoadSprites(ended => heard.Add(ended.Succeeded && Manager.GetSpriteById(5) != null));
        bench.Settle();
        Assert.Equal([true], heard);
        Assert.Equal(4, bench.Stage.Platform.Prefs.GetInt(Game.Engine.Config.Configuration.Instance.Server + "SpriteVersion"));
    }

    [Fact]
    public void A_released_picture_is_cut_again_when_it_is_shown_again() => AssertReleased(Manager.ClearEngineSpriteData, 1, 2, 3, 4);

    private static void AssertReleased(Action release, params int[] released)
    {
        Manager.Read("""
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
