/*
 * Reads small pieces of XML and JSON into design records and checks the places where a record
 * departs from plain reading: fallbacks for unknown words, lists with gaps, colors, metadata, and
 * bundles of tables. Most tests go through Read, so that the real wire reader does the work, and
 * some write the record again to see that nothing was added or lost. Which faults are forgiven and
 * which raise a WireException differs from record to record, so a change to shared reading code
 * can break one and suit another.
 */
using Orvane.Model.Designs.Ai;
using Orvane.Model.Designs.Bundles;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Designs;

/// <summary>Where a design reads or writes something in its own way.</summary>
public sealed class DesignRecordsTests
{
    /// <summary>
    /// The world is made only for what its constructor sets up, as nothing keeps it. The test of
    /// the news, for one, takes its time from Lookups.Current.
    /// </summary>
    public DesignRecordsTests() => _ = new TestWorld();

    [Fact]
    public void Enumerations_fall_back_as_their_table_expects()
    {
        // Unknown words do not fail here: they become the value that stands for none or unknown.
        CharacterDesign crew = Read<CharacterDesign>("<CharacterDesign Rarity=\"hero\" RaceType=\"Fish\"/>");
        Assert.Equal((Rarity.None, RaceType.Unknown), (crew.Rarity, crew.RaceType));

        // The space in "Enemy Room" is no obstacle, and "Any" counts as no category at all.
        ConditionTypeDesign condition =
            Read<ConditionTypeDesign>("""<ConditionType ConditionTypeCategory="Enemy Room" RoomCategoryType="Any"/>""");
        Assert.Equal((ConditionTypeCategory.EnemyRoom, CategoryType.None), (condition.ConditionTypeCategory, condition.RoomCategory));

        // "Use Special Power" is not the name of its value, which is SetPower: the words of the
        // table need a mapping of their own.
        ActionTypeDesign action =
            Read<ActionTypeDesign>("""<ActionType ActionTypeCategory="Use Special Power" ConditionTypeCategory="Enemy Room"/>""");
        Assert.Equal((ActionTypeCategory.SetPower, ConditionTypeCategory.EnemyRoom),
            (action.ActionTypeCategory, action.ConditionTypeCategory));

        // The same "Any" that a condition accepts is an error in an action.
        Assert.Throws<WireException>(() => Read<ActionTypeDesign>("<ActionType RoomCategoryType=\"Any\"/>"));
        Assert.Throws<WireException>(() => Read<ShipDesign>("<ShipDesign ShipType=\"Boat\"/>"));
        // One piece that is no number spoils the whole list, unlike the boosts below.
        Assert.Throws<WireException>(() => Read<ChallengeDesign>("<ChallengeDesign ChallengeDesignMetadata=\"303,1?4\"/>"));
        Assert.Equal(RoomSpriteType.ExteriorDestroyed,
            Read<RoomDesignSprite>("<RoomDesignSprite RoomSpriteType=\"Exterior Destroyed\"/>").RoomSpriteType);
    }

    /// <summary>
    /// Gaps and words become 0 and keep their place, so that later boosts do not move up. An empty
    /// text gives one zero, not an empty list.
    /// </summary>
    [Theory]
    [InlineData("10,,x,30", new[] { 10, 0, 0, 30 })]
    [InlineData("", new[] { 0 })]
    public void A_boost_that_is_no_number_adds_nothing(string text, int[] boosts) =>
        Assert.Equal(boosts, Read<CharacterDesign>($"<CharacterDesign BoostValuesString=\"{text}\"/>").BoostValues);

    [Fact]
    public void Story_pages_may_be_empty()
    {
        // Four pages come from three bars: the one between the double bar and the one after the
        // last bar are empty but count.
        OvMissionEvent story = Read<OvMissionEvent>("<MissionEvent StartDescription=\"Hello.||Bye.|\"/>");
        Assert.Equal(["Hello.", "", "Bye.", ""], story.StartDescriptionTexts);
        Assert.Contains("StartDescription=\"Hello.||Bye.|\"", story.Serialize(), StringComparison.Ordinal);
        // An attribute that is missing gives no pages, not a single empty one.
        Assert.Empty(story.EndDescriptionTexts);
    }

    [Fact]
    public void News_without_an_end_never_gets_one_by_being_stored()
    {
        NewsDesign news = Read<NewsDesign>("<NewsDesign/>");
        // The end is worked out on reading, a month from the current time. Were it written back,
        // the row would have a fixed end from then on.
        Assert.Equal(Lookups.Current.CurrentTime.AddMonths(1), news.ExpiryDate);
        Assert.DoesNotContain("ExpiryDate", news.Serialize(), StringComparison.Ordinal);
    }

    [Fact]
    public void Colors_need_three_pieces()
    {
        // A piece that is no number counts as 0, and the others are divided by 255, so "255,x,0"
        // is pure red with full alpha.
        CollectionDesign design = Read<CollectionDesign>("<CollectionDesign ColorString=\"255,x,0\"/>");
        Assert.Equal(new RgbaColor(1, 0, 0, 1), design.Color);
        // Four pieces are not taken: the color remains the red from before, not green.
        design.ColorString = "0,255,0,255";
        Assert.Equal(new RgbaColor(1, 0, 0, 1), design.Color);

        Assert.Equal(new RgbaColor(1, 128 / 255f, 0, 1),
            OvJsonObject.Create<MissileDesignMetadata>("{\"LaunchTintColor\":\"255,128,0\"}")!.LaunchTintColor);
        // Two pieces are too few, and here the whole metadata is lost with them, not just the
        // color.
        Assert.Null(OvJsonObject.Create<MissileDesignMetadata>("{\"LaunchTintColor\":\"255,128\"}"));
    }

    /// <summary>
    /// A color may be written in hex or by a known name, both with full alpha. An unknown name such
    /// as "sun" gives zeros throughout, alpha included, and no error.
    /// </summary>
    [Theory]
    [InlineData("#FFD75E", 0xff, 0xd7, 0x5e, 0xff)]
    [InlineData("gold", 0xff, 0xd7, 0x00, 0xff)]
    [InlineData("sun", 0, 0, 0, 0)]
    public void A_charging_room_glows_in_a_named_color(string text, int r, int g, int b, int a) => Assert.Equal(
        new RgbaColor(r / 255f, g / 255f, b / 255f, a / 255f),
        OvJsonObject.Create<RoomDesignMetadata>($"{{\"ChargingColor\":\"{text}\"}}")!.ChargingColor);

    [Fact]
    public void Metadata_that_is_missing_has_its_defaults_and_what_is_broken_is_none()
    {
        // Empty text and a JSON null both give an object with its defaults, while text that cannot
        // be read gives no object at all.
        Assert.Equal(100, OvJsonObject.Create<RewardDesignMetadata>("")!.ImagePaddingPercent);
        Assert.Equal(100, OvJsonObject.Create<RewardDesignMetadata>("null")!.ImagePaddingPercent);
        Assert.Null(OvJsonObject.Create<RewardDesignMetadata>("not JSON"));
        // A design with an empty attribute has no metadata, although Create would make an object
        // of the same empty text.
        Assert.Null(Read<ShipDesign>("<ShipDesign Metadata=\"\"/>").Metadata);
    }

    [Fact]
    public void A_bundle_tells_the_log_what_it_holds()
    {
        // Only the tasks are in this bundle. Tables that are missing still have a line in the log,
        // without a version or a count.
        DynamicDesignsUnionContainer bundle = DynamicDesignsUnionContainer.LoadFromText(
            "<ListAllDynamicDesigns><TaskDesigns version=\"7\"><TaskDesign/><TaskDesign/></TaskDesigns></ListAllDynamicDesigns>")!;
        Assert.Null(bundle.PromotionDesignContainer);
        Assert.Equal("--List Dynamic Designs Info--\nItemDesigns:  data: \nPromotionDesigns:  data: \nTaskDesigns: 7 data: 2\n",
            bundle.ToString());
    }

    /// <summary>
    /// Only the first table comes back exactly as it was written. One that closes itself, and one
    /// whose name occurs again further in, come back as another text.
    /// </summary>
    [Theory]
    [InlineData("<TaskDesigns version=\"7\"><TaskDesign TaskDesignId=\"3\"/></TaskDesigns>", true)]
    [InlineData("<TaskDesigns version=\"7\"/>", false)]
    [InlineData("<TaskDesigns version=\"7\"><TaskDesign TaskDesignId=\"3\"/></TaskDesigns><Old><TaskDesigns version=\"6\"/></Old>", false)]
    public void A_table_of_a_bundle_can_be_kept_alone(string tables, bool isCutOut)
    {
        DynamicDesignsUnionContainer bundle =
            DynamicDesignsUnionContainer.LoadFromText($"<ListAllDynamicDesigns>{tables}<ItemDesigns/></ListAllDynamicDesigns>")!;
        TaskDesignContainer table = bundle.TaskDesignContainer!;
        string kept = bundle.TextOf("TaskDesigns", table);
        Assert.Equal(isCutOut, kept == tables);
        // However the text was obtained, it must read as the same table.
        Assert.Equal(table.Serialize(), TaskDesignContainer.LoadFromText(kept).Serialize());
    }

    /// <summary>
    /// A price with the amount 0 counts as no price, and the row is refused while it is read.
    /// </summary>
    [Fact]
    public void A_draw_without_a_price_is_refused() =>
        Assert.Throws<WireException>(() => Read<DrawDesign>("<DrawDesign Cost=\"ridudiv:0\"/>"));

    [Fact]
    public void A_newer_task_keeps_what_all_players_have_reached()
    {
        TaskDesign task = new() { Name = "Old", GlobalProgress = 55, RewardString = "gas:5" };
        // The greater progress wins, so 55 stays against 40 and later gives way to 70. The newer
        // task has no reward text here, which leaves the old one in place.
        task.MapFrom(new() { Name = "New", GlobalProgress = 40 });
        Assert.Equal(("New", 55, 5), (task.Name, task.GlobalProgress, task.RewardItems.Single().quantity));
        // The reward items were already read once above, so the 7 also shows that a new text
        // replaces the list made from the old one.
        task.MapFrom(new() { GlobalProgress = 70, RewardString = "gas:7" });
        Assert.Equal((70, 7), (task.GlobalProgress, task.RewardItems.Single().quantity));
    }

    [Fact]
    public void A_mask_is_read_row_by_row()
    {
        // The mask falls into the rows 011 and 120. Cells takes the column first: [2, 0] is the
        // last of the first row, 1, and [1, 1] the middle of the second, 2. In all there are three
        // 1s and one 2.
        ShipDesign hull = new() { Rows = 2, Columns = 3, Mask = "011120" };
        Assert.Equal((0, 1, 2), (hull.Cells[0, 0], hull.Cells[2, 0], hull.Cells[1, 1]));
        Assert.Equal((3, 1), (hull.TotalType1Grids, hull.TotalType2Grids));
        // A mask that is too short and has a letter in it does not throw: just its single 1 is
        // counted.
        Assert.Equal(1, new ShipDesign { Rows = 2, Columns = 2, Mask = "1x" }.TotalType1Grids);
    }

    private static T Read<T>(string text) where T : OvObject, new() => OvObject.Deserialize<T>(text)!;
}
