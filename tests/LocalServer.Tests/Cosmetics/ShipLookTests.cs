/*
 * Tries what a captain may put on ship, rockets and rooms, and what others get to see of it. The
 * constructor gives the captain two finished researches and two each of a sticker and a hull skin;
 * the tests then change the look through the services and compare refusals, records or the view of
 * a second captain. The Ship property reads the record anew each time, so it shows the state after
 * the last request. The last test watches only the sets on sale as weeks go by.
 */
using System.Globalization;
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.ServerTests.Cosmetics;

/// <summary>Others see on a hull only what its owner has, and where there is a hull.</summary>
public sealed class ShipLookTests
{
    /// <summary>
    /// Ids from the design tables: two items, two researches and two skin sets, in this order.
    /// </summary>
    private const int ThisSideUp = 3741, Cloth = 3751, PaintShop = 47, Album = 108, ArrowSet = 9, ReactorSet = 5;

    private readonly Player player = Player.AtHome(shipLevel: 4);

    /// <summary>
    /// xUnit makes a new instance for each test and each row of a theory, so each one starts with
    /// two stickers and two cloths, whatever another has used up.
    /// </summary>
    public ShipLookTests()
    {
        foreach (int design in new[] { PaintShop, Album })
            player.Save(new OvResearch { ResearchDesignId = design, ResearchState = ResearchState.Completed, ShipId = Ship.ShipId });
        foreach (int design in new[] { ThisSideUp, Cloth })
            player.Save(new OvMainItem { ItemDesignId = design, Quantity = 2, ShipId = Ship.ShipId });
    }

    /// <summary>
    /// A sticker is written as its design, an @ and numbers parted by hyphens, so in -10--5-2 the
    /// first and third hyphens are signs. Two stickers are owned: three are refused for that, but
    /// four already for the limit of 3, which is therefore checked first. 3743 isn't owned, and
    /// 3751 is owned but is no sticker.
    /// </summary>
    [Theory]
    [InlineData("3741@10-5-1|3741@-10--5-2", null)]
    [InlineData("3741@1-1|3741@1-1|3741@1-1", "You don't have all of these stickers.")]
    [InlineData("3743@1-1", "You don't have all of these stickers.")]
    [InlineData("3751@1-1", "You don't have all of these stickers.")]
    [InlineData("3741@1-1|3741@1-1|3741@1-1|3741@1-1", "Your ship can carry 3 stickers.")]
    [InlineData("3741@NaN-1", "Nobody can tell where these stickers belong.")]
    [InlineData("somewhere", "Nobody can tell where these stickers belong.")]
    public void Only_stickers_of_the_owner_are_put_on(string stickers, string? refusal) =>
        player.Expect(refusal, "/ShipService/UpdateShipStickers", ("shipId", Ship.ShipId), ("stickerString", stickers));

    [Fact]
    public void The_last_sticker_is_not_for_sale_while_the_ship_wears_it()
    {
        player.Expect(null, "/ShipService/UpdateShipStickers", ("shipId", Ship.ShipId), ("stickerString", "3741@1-1"));
        // Both stickers lie in one stack, so one id serves for both offers.
        int stack = player.All<OvMainItem>().Find(static item => item.ItemDesignId == ThisSideUp)!.ItemId;
        // One of the two is on the ship. Selling 2 would take it and is refused as in use; selling
        // 1 passes that check and fails only for want of a permit.
        foreach ((int quantity, string refusal) in
            new[] { (2, "This is in use: This Side Up."), (1, "You need a trade permit first. Your laboratory can get one.") })
            player.Expect(refusal, "/MarketService/SellItem3", ("itemId", stack), ("quantity", quantity),
                ("currencyType", CurrencyType.Ridudiv), ("currencyValue", 5));
    }

    [Theory]
    [InlineData(2011, null)]
    [InlineData(2012, null)]
    [InlineData(2021, "This look is for something else.")]
    public void Improved_rockets_wear_what_was_made_for_the_simple_ones(int design, string? refusal)
    {
        const int Fireworks = 3, Ribbons = 301;
        // The set is owned in each row, so a refusal can only come from the kind of item.
        player.Save(new UserSkin { UserId = player.Id, SkinSetId = Fireworks });
        // Uses a stack that is aboard already and adds one only if there is none.
        OvMainItem rockets = player.All<OvMainItem>().Find(item => item.ItemDesignId == design)
            ?? player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = Ship.ShipId });
        player.Expect(refusal, "/UserService/SetSkin3", ("skinType", SkinType.MissileSkin), ("id", rockets.ItemId),
            ("skinSetId", Fireworks),
            ("skinId", Ribbons));
    }

    [Fact]
    public void Visitors_see_paint_and_stickers_within_their_bounds()
    {
        // Brightness 5 and opacity 9 are beyond their bounds and have to end at 0.1 and 1; the
        // other two are within them and must come through unchanged.
        Assert.Null(player.Ask("/ShipService/CustomiseShip3", ("shipId", Ship.ShipId), ("brightnessValue", 5), ("saturationValue", -0.5),
            ("hueValue", 0.25), ("skinOpacityValue", 9)).Refusal());
        player.Expect(null, "/ShipService/UpdateShipSkin", ("shipId", Ship.ShipId), ("skinItemDesignId", Cloth));
        // A refused skin must not replace the one put on before: the visitor below still has to
        // see Cloth.
        player.Expect("You don't have this skin.", "/ShipService/UpdateShipSkin", ("shipId", Ship.ShipId), ("skinItemDesignId", Cloth + 1));
        // Far outside the hull on purpose. The position is accepted but drawn in to the width of
        // the ship, as checked below.
        player.Expect(null, "/ShipService/UpdateShipStickers", ("shipId", Ship.ShipId), ("stickerString", "3741@99999-0"));

        // A second captain looks, so this reads what is sent to visitors and not the owner's own
        // record.
        XElement seen = Player.AtHome().Ask("/ShipService/InspectShip2", ("userId", player.Id)).Element("Ship")!;
        Assert.Equal((0.1f, -0.5f, 0.25f, 1f, Cloth),
            (Number("BrightnessValue"), Number("SaturationValue"), Number("HueValue"), Number("SkinOpacityValue"),
                (int)Number("SkinItemDesignId")));
        Assert.Equal(player.See(static own => own.Ship.Geometry.Width), Ship.UsedStickers.Single().xPos);
        Assert.Equal(Ship.StickerString, (string)seen.Attribute("StickerString")!);

        // Replies write numbers with a point, so they are read without regard to the machine's
        // language.
        float Number(string name) => float.Parse((string)seen.Attribute(name)!, CultureInfo.InvariantCulture);
    }

    [Fact]
    public void Stickers_of_other_captains_can_be_bought_again_and_rooms_only_once()
    {
        int ridudiv = player.Get<OvUser>().Credits;
        // Two stickers are there from the start, and each purchase of the set adds one: 3, then 4.
        foreach (int count in new[] { 3, 4 })
        {
            Buy(ArrowSet, null);
            Assert.Equal(count, player.All<OvMainItem>().Find(static item => item.ItemDesignId == ThisSideUp)!.Quantity);
        }
        // Both purchases were paid for, at 15 each.
        Assert.Equal(ridudiv - 2 * 15, player.Get<OvUser>().Credits);
        Buy(ReactorSet, null);
        Buy(ReactorSet, "You own these looks already.");
        // A set bought twice is still owned only once. Order puts 5 before 9.
        Assert.Equal([ReactorSet, ArrowSet], player.All<UserSkin>().Select(static owned => owned.SkinSetId).Order());
    }

    [Fact]
    public void Each_week_another_set_comes_out_anew_and_sales_never_shrink()
    {
        List<SkinSet[]> weeks = [];
        for (int week = 0; week < 12; week++)
        {
            // Keeps only the sets that name a creator, and copies them to an array for each week,
            // so that weeks can be compared afterwards.
            weeks.Add([.. player.See(static own => own.World.Tables.All<SkinSet>()
                .Where(static set => set.SkinSetMetadata is { CreatorUserId: not 0 }).ToArray())]);
            player.Clock.Move(TimeSpan.FromDays(7));
        }
        // Over as many weeks as there are sets, the newest one must be a different set each time.
        // Only 12 weeks are gathered, so with more than 12 sets this would fail.
        Assert.Equal(weeks[0].Length,
            weeks.Take(weeks[0].Length).Select(static sets => sets.MaxBy(static set => set.DateUpdated)!.SkinSetId).Distinct().Count());
        // Each week is paired with the next, and the sets within them by position, which relies on
        // the tables keeping their order.
        Assert.All(weeks.Zip(weeks.Skip(1)),
            static pair =>
                Assert.All(pair.First.Zip(pair.Second), static sets => Assert.True(sets.First.PurchaseCount <= sets.Second.PurchaseCount)));
        Assert.All(weeks[^1], static set => Assert.Equal(set.DateUpdated, set.SkinSetMetadata!.CreationDate));
    }

    private OvShip Ship => player.Get<OvShip>();

    /// <summary>
    /// Null stands for a purchase that goes through.
    /// </summary>
    private void Buy(int set, string? refusal) =>
        Assert.Equal(refusal, player.Ask("/UserService/PurchaseSkin", ("skinSetId", set)).Refusal());
}
