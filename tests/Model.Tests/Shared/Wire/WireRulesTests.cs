using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Shared.Wire;

public sealed partial class WireRulesTests
{
    [Theory]
    // Lists: root and items by their own names, with and without a version.
    [InlineData(typeof(SkinDesignContainer),
        """<Skins version="4"><Skin SkinId="7"/></Skins>""", """<Skins version="4"><Skin SkinId="7" """)]
    [InlineData(typeof(VoteContainer), """<Votes version="4"/>""", "<Votes />")]
    [InlineData(typeof(MarkerGeneratorDesignContainer), "<StarSystemMarkerGenerators/>", """<StarSystemMarkerGenerators version="0" />""")]
    // Unknown things are skipped, even with something known inside.
    [InlineData(typeof(VoteContainer),
        """<Votes><New><Vote VoteId="1"/></New><Vote VoteId="2" New="x"><New/></Vote></Votes>""", """<Votes><Vote VoteId="2" """)]
    // Enumerations by exact name; what else is read depends on the property.
    [InlineData(typeof(OvShip), """<Ship ShipStatus="Attacking"/>""", "ShipStatus=\"Attacking\"")]
    [InlineData(typeof(OvShip), """<Ship ShipStatus="attacking"/>""", "ShipStatus=\"Online\"")]
    [InlineData(typeof(OvShip), """<Ship ShipStatus="2"/>""", "ShipStatus=\"Online\"")]
    [InlineData(typeof(CharacterDesign), """<CharacterDesign Rarity="Shiny"/>""", "Rarity=\"None\"")]
    [InlineData(typeof(CharacterDesign), "<CharacterDesign/>", "Rarity=\"Common\"")]
    [InlineData(typeof(StarSystemMarkerGenerator),
        """<StarSystemMarkerGenerator CompletionValueType="Won"/>""", "CompletionValueType=\"None\"")]
    [InlineData(typeof(StarSystemMarkerGenerator), "<StarSystemMarkerGenerator/>", "CompletionValueType=\"Wins\"")]
    [InlineData(typeof(RoomDesignSprite),
        """<RoomDesignSprite RoomSpriteType="Interior Destroyed"/>""", "RoomSpriteType=\"InteriorDestroyed\"")]
    // Dates: sortable, origin, XML.
    [InlineData(typeof(SeasonDesign), """<SeasonDesign FromDate="2021-05-06T09:08:09.75+02:00"/>""", "FromDate=\"2021-05-06T07:08:09\"")]
    [InlineData(typeof(SeasonDesign), """<SeasonDesign FromDate="soon"/>""", "FromDate=\"1970-01-01T00:00:00\"")]
    [InlineData(typeof(OvShip), """<Ship UpdateDate="2021-05-06T07:08:09.75"/>""", " UpdateDate=\"2021-05-06T07:08:09\"")]
    [InlineData(typeof(OvShip), """<Ship UpdateDate="2016-01-06T00:00:00"/>""", " UpdateDate=\"\"")]
    [InlineData(typeof(OvShip), """<Ship UpdateDate=""/>""", " UpdateDate=\"\"")]
    [InlineData(typeof(OvShip), "<Ship/>", " UpdateDate=\"0001-01-01T00:00:00\"")]
    [InlineData(typeof(OvBattle), """<Battle BattleDate="2021-05-06T07:08:09.75Z"/>""", "BattleDate=\"2021-05-06T07:08:09Z\"")]
    // Texts: line breaks survive, and an absent text isn't an empty one.
    [InlineData(typeof(MissionDesign), """<MissionDesign MissionDescription="One&#xA;Two"/>""", "MissionDescription=\"One&#xA;Two\"")]
    [InlineData(typeof(Skin), """<Skin SkinDescription=""/>""", "SkinDescription=\"\"")]
    [InlineData(typeof(Skin), "<Skin/>", "<Skin SkinId=\"0\" SkinSetId=\"0\" SkinType=")]
    [InlineData(typeof(OvRoom), """<Room ItemIds=" 3, 5,8"/>""", "ItemIds=\"3,5,8\"")]
    public void Reads_and_writes_back(Type type, string text, string written) =>
        Assert.Contains(written, Records.Read(type, text).Serialize(), StringComparison.Ordinal);

    [Theory]
    [InlineData("""<Sprite SpriteId="7" Width=""/>""", "Sprite 7: Width=\"\"")]
    [InlineData("""<Sprite Width="12px" SpriteId="7"/>""", "Sprite 7: Width=\"12px\"")]
    [InlineData("""<Sprite SpriteId="7" Width="1,200"/>""", "Sprite 7: Width=\"1,200\"")]
    [InlineData("""<Background BackgroundId="7"/>""", "<Sprite> is expected, not <Background>")]
    [InlineData("""<Sprite SpriteId="7">""", "Sprite: ")]
    [InlineData("""<Sprite SpriteId="7"/><Sprite/>""", "Sprite: ")]
    public void A_bad_value_fails_the_record_and_is_named(string text, string message) =>
        Assert.Contains(message,
            Assert.Throws<WireException>(() => OvObject.Deserialize<SpriteDesign>(text)).Message, StringComparison.Ordinal);

    /// <summary>Texts are read one after the other, so one could run into the next.</summary>
    [Theory]
    [InlineData("<Sprite SpriteId=")]
    [InlineData("<Sprite><Frames>")]
    [InlineData("<Sprite/><!-- ")]
    [InlineData("<Sprite/>\n")]
    [InlineData("<?xml version=\"1.0\"?><Sprite/>")]
    public void A_text_reads_the_same_whatever_was_read_before(string before)
    {
        for (int i = 0; i < 2; i++)
        {
            Record.Exception(() => OvObject.Deserialize<SpriteDesign>(before));
            Assert.Equal(7, OvObject.Deserialize<SpriteDesign>("<?xml version=\"1.0\"?><Sprite SpriteId=\"7\"/>")!.SpriteId);
            Assert.Equal(8, OvObject.Deserialize<SpriteDesign>("<Sprite SpriteId=\"8\"/>")!.SpriteId);
        }
    }

    [Fact]
    public void A_bad_record_fails_its_list_with_its_own_name()
    {
        const string list = """<Skins><Skin SkinId="1"/><Skin SkinId="2" SkinType="Hat"/></Skins>""";
        WireException fault = Assert.Throws<WireException>(() => SkinDesignContainer.LoadFromText(list));
        Assert.Contains("Skin 2: SkinType=\"Hat\"", fault.Message, StringComparison.Ordinal);
        Assert.Contains("RoomSkin", fault.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void An_empty_text_is_no_record_and_never_a_list()
    {
        Assert.Null(OvObject.Deserialize<SpriteDesign>(""));
        Assert.Throws<WireException>(() => SpriteContainer.LoadFromText(""));
    }

    [Fact]
    public void Id_zero_is_none_both_ways()
    {
        Assert.Null(OvObject.Deserialize<Skin>("""<Skin AnimationId="0"/>""")!.AnimationId);
        Assert.Contains("AnimationId=\"0\"", new Skin().Serialize(), StringComparison.Ordinal);
    }

    [Fact]
    public void What_XML_cannot_hold_is_dropped_from_a_text()
    {
        Skin skin = new() { SkinName = "a\u0001b\uFFFFc\uD800d \U0001F680\t文" };
        Assert.Equal("abcd \U0001F680\t文", OvObject.Deserialize<Skin>(skin.Serialize())!.SkinName);
    }

    [Fact]
    public void A_merge_spares_what_is_named_and_what_the_newer_record_lacks()
    {
        UserSeason season = new() { UserSeasonId = 3 };
        OvUser held = new() { Id = 1, Name = "Ada", Trophy = 10, UserSeason = season };

        held.CopyFrom(new OvUser { Id = 1, Name = "Bob", Trophy = 20 }, nameof(OvUser.Name));

        Assert.Equal(("Ada", 20), (held.Name, held.Trophy));
        Assert.Same(season, held.UserSeason);
        Assert.Throws<ArgumentException>(() => held.CopyFrom(new OvUser(), "Nmae"));
    }

    [Fact]
    public void A_ship_takes_over_what_all_ships_have_and_shares_no_record()
    {
        OvBattleShip newer = new() { ShipId = 5, Lifts = { new OvLift() }, OvBattleRooms = { new OvBattleRoom() } };
        OvMainShip held = new() { OvMainRooms = { new OvMainRoom() } };

        held.CopyFrom(newer);

        Assert.Equal(5, held.ShipId);
        Assert.NotSame(newer.Lifts[0], Assert.Single(held.Lifts));
        Assert.Single(held.OvMainRooms);
    }
}
