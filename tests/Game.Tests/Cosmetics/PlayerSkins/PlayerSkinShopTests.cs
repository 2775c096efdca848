/*
 * Buys player-made skins and stickers through the shop and the selection panel, and checks the
 * result in the client and on the server. The search cases only read, so they share one game
 * through the class fixture. The other tests change what is owned or required and use a visit of
 * their own, which is created when a test first touches Visit or Game.
 */
using Orvane.Game.Cosmetics;
using Orvane.Game.Cosmetics.PlayerSkins;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Cosmetics.PlayerSkins;

/// <summary>The shop of what other captains have made.</summary>
public sealed class PlayerSkinShopTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private const int ThisSideUp = 3741, StickerAlbum = 108;

    /// <summary>
    /// Made on first use and then kept for the rest of the test, so the search cases never start
    /// one. The album's research is saved as completed, and a sticker can be bought without a
    /// warning unless a test takes that research back.
    /// </summary>
    private HomeVisit Visit => field ??= new(shipLevel: 5, prepare: static player =>
    {
        player.HasOwnTables = true;
        player.Save(new OvResearch
            { ResearchDesignId = StickerAlbum, ShipId = player.Get<OvShip>().ShipId, ResearchState = ResearchState.Completed });
    });

    /// <summary>
    /// Sorting by name runs from Z to A unless it is turned: Spare Pins comes before Fleet Pins,
    /// while the turned case starts with Aquarium. Capitals don't matter, as PINS finds Pins. None
    /// of the names found by "ilo-w" contains it, so the search also looks at something besides the
    /// set's name. No match joins to an empty string.
    /// </summary>
    [Theory]
    [InlineData(UGCTypeFilter.Weapons, UGCSortFilter.Newest, false, "", "Kitchen Laser")]
    [InlineData(UGCTypeFilter.Support, UGCSortFilter.Newest, false, "", "The Waiting Room")]
    [InlineData(UGCTypeFilter.Resources, UGCSortFilter.Popularity, false, "", "Grandmother's Reactor")]
    [InlineData(UGCTypeFilter.All, UGCSortFilter.SkinName, true, "ilo-w", "Aquarium|Fleet Pins, Lower Row|This Side Up")]
    [InlineData(UGCTypeFilter.Stickers, UGCSortFilter.SkinName, false, "PINS", "Spare Pins|Fleet Pins, Upper Row|Fleet Pins, Lower Row")]
    [InlineData(UGCTypeFilter.All, UGCSortFilter.Newest, false, "quiet hours", "")]
    public void Each_set_stands_once_where_it_belongs(UGCTypeFilter type, UGCSortFilter sort, bool isTurned, string search, string names) =>
        Assert.Equal(names,
            shared.Aboard.Ask(() =>
                string.Join('|',
                    new SkinSearch(type, sort, isTurned, search).Choose(SkinManager.Instance.GetSkinDesigns())
                        .Select(static skin => skin.SkinSet!.SkinSetName))));

    [Fact]
    public void A_sticker_is_found_by_its_name_and_bought_twice()
    {
        Game.ShowPanel("UGCShopMenuPanel");
        Game.Click("searchButton");
        Visit.Do(() => Game.Named("searchField").Get<TextField>()!.Value = "side up");
        // The list is empty straight after typing, and the match appears only within the next two
        // seconds. A check made sooner would find no card.
        Assert.Empty(Cards);
        Game.Run(2);
        // Read before the first purchase, so the price adds up over the loop: at 15 each, 15 are
        // gone after the first sticker and 30 after the second.
        int ridudiv = Visit.Ask(static () => My.Purse.Ridudiv);
        foreach (int owned in new[] { 1, 2 })
        {
            // The card is given a name so that the click below can address its button by path.
            // This also proves that one card is left after each purchase.
            Assert.Single(Cards).Object.Name = "card";
            Game.Click("card/buyButton");
            Game.Run(0.5f);
            Game.Click("okButton");
            Game.Run(1);
            Assert.Equal($"{owned}", Cards[0].ownedText.Value);
            Assert.Equal(owned, Visit.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == ThisSideUp)!.Quantity);
            Assert.Equal((ridudiv - owned * 15, ridudiv - owned * 15),
                (Visit.Player.Get<OvUser>().Credits, Visit.Ask(static () => My.Purse.Ridudiv)));
        }
        Assert.Equal(2, Visit.Ask(static () => My.Ship.GetItemCountByItemDesignId(ThisSideUp)));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_look_for_a_room_is_bought_once_and_then_put_on()
    {
        Game.ShowPanel("UGCSelectionMenuPanel");
        Assert.Equal("Free", Game.TextOf("stateText"));
        Game.Click("buyButton");
        Game.Run(1);
        Assert.Equal("Owned", Game.TextOf("stateText"));
        Assert.Single(Visit.Player.All<UserSkin>());
        // The same button now has another task: for a set that is owned it leads to the room's
        // menu, with that set already selected.
        Game.Click("buyButton");
        Game.Run(1);
        // It is chosen already.
        Assert.Equal(("ACTIVATE SKIN", Visit.Player.All<UserSkin>()[0].SkinSetId), (Game.TextOf("confirmSkinButtonText"),
            Visit.Ask(() => Game.Stage.Find<RoomMenuPanel>()!.skinPanel.selectedSkin!.SkinSetId)));
        Game.ShowPanel("UGCShopMenuPanel");
        Dropdown sort = Game.Named("sortChoice").Get<Dropdown>()!;
        // The choice is looked up by its label, so the test doesn't depend on the order of the
        // options.
        Visit.Do(() => sort.Value = sort.Options.FindIndex(static option => option.Label == "Owned"));
        Game.Run(0.1f);
        Assert.Equal("Owned", Game.Named("skinList").Get<ScrollList>()!.RowOf(0)!.GetBelow<ShopUGCSelection>()!.buyButton.stateText.Value);
    }

    [Fact]
    public void Whoever_has_no_album_for_a_sticker_reads_that_before_they_buy_it()
    {
        // Only the client's copy of the research is taken back. The server still has it as
        // completed, so the purchase goes through once the warning is confirmed. The test thereby
        // shows that the client warns but does not forbid.
        Visit.Do(static () => ResearchManager.Instance.GetAllResearches().Single(static research =>
            research.ResearchDesignId == StickerAlbum).ResearchState = ResearchState.None);
        Game.ShowPanel("UGCShopMenuPanel");
        Game.Click("searchButton");
        Visit.Do(() => Game.Named("searchField").Get<TextField>()!.Value = "side up");
        Game.Run(2);
        Assert.Single(Cards).Object.Name = "card";
        Game.Click("card/buyButton");
        Game.Run(0.5f);
        Assert.Contains("Research Sticker Album first", Game.TextOf("OptionPanel(Clone)/content"));
        Game.Click("okButton");
        Game.Settle();
        Assert.Contains(Visit.Player.All<OvMainItem>(), static item => item.ItemDesign?.ItemSubType == ItemSubType.Sticker);
    }

    [Fact]
    public void What_a_set_asks_for_is_told_before_it_is_sold()
    {
        // The visit's ship is of level 5, so a demand for level 9 can't be met. It is put on all
        // sets, whichever the panel shows first. The alert must name the 9, and the server must
        // have recorded no skin.
        Visit.Do(static () => SkinManager.Instance.GetSkinSets().ForEach(static set => set.RequirementString = "shiplevel>=9"));
        Game.ShowPanel("UGCSelectionMenuPanel");
        Game.Click("buyButton");
        Game.Run(1);
        Assert.Contains("9", Game.TextOf("AlertPanel(Clone)/message"));
        Assert.Empty(Visit.Player.All<UserSkin>());
    }

    private Bench Game => Visit.Game;
    /// <summary>
    /// Hidden cards below the list are left out, so the count is what a player would see.
    /// </summary>
    private List<ShopUGCSelection> Cards =>
        [.. Game.Named("skinList").GetAllBelow<ShopUGCSelection>().Where(static card => card.Object.IsShown)];
}
