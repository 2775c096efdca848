/*
 * Paints the player's ship and puts stickers on it through the colour picker, then checks the hull
 * in the scene, the client's ship and the server's. OpenPaint prepares a visit with the researches
 * that a test names and leaves the picker open, and Dress makes one change of each kind. A test
 * that needs the home scene, or its own stickers on the ship, has to cancel that first picker
 * before it goes on. Animations and server calls take game time, so steps are followed by a run of
 * the clock.
 */
using Orvane.Game.Cosmetics;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Menus.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Tests.Cosmetics;

public sealed class ShipPaintTests
{
    private const int PaintShop = 47, StickerAlbum = 108, ModuleSockets = 97, Cat = 3743, PicnicCloth = 3751, Prism = 3758;

    [Fact]
    public void What_is_saved_stays_on_the_hull()
    {
        HomeVisit visit = OpenPaint(PaintShop, StickerAlbum);
        Dress(visit.Game);
        visit.Game.Click("saveButton");
        visit.Game.Run(1);

        OvShip ship = visit.Player.Get<OvShip>();
        // These are the values that Dress leaves: the click on the slider sets the hue to 0.5, the
        // next skin is the picnic cloth, and the sticker is the cat.
        Assert.Equal((0.5f, PicnicCloth, Cat), (ship.HueValue, ship.SkinItemDesignId, Assert.Single(ship.UsedStickers).itemDesignId));
        Assert.Null(visit.Ask(() => ShipColorPickerPanel.Shown));
        Assert.Equal(ship.StickerString, visit.Ask(() => My.Ship.StickerString));
    }

    [Fact]
    public void A_rainbow_is_shown_as_it_will_be_saved()
    {
        HomeVisit visit = OpenPaint(PaintShop);
        visit.Game.Click("hueSlider");
        visit.Game.Click("lastSkinButton");
        // Read once before saving and once after, with the same expectation, so the preview and
        // the saved paint can't drift apart.
        Assert.Equal(("UberRainbow", 0.5f), Worn());
        visit.Game.Click("saveButton");
        visit.Game.Run(1);
        // Worn looks at the material on the hull itself and not at the ship's data. A hull without
        // a material gives the default pair, which fails the comparison and doesn't throw.
        Assert.Equal(("UberRainbow", 0.5f), Worn());

        (string, float) Worn() => visit.Home.playerShipEntity!.Figure!.exteriorSkin!.Get<Image>()!.Material is { } paint
            ? (paint.Name, paint.Number(ShaderController.HueRange)) : default;
    }

    [Fact]
    public void What_is_cancelled_is_gone_and_the_display_is_back()
    {
        HomeVisit visit = OpenPaint(PaintShop, StickerAlbum);
        Dress(visit.Game);
        visit.Game.Click("cancelButton");
        visit.Game.Run(1);

        OvShip ship = visit.Ask(() => My.Ship);
        // Cancelling has to undo all three changes in the client's ship, and the sticker layer in
        // the scene must be empty as well.
        Assert.Equal((0f, 0, ""), (ship.HueValue, ship.SkinItemDesignId, ship.StickerString));
        Assert.Empty(visit.Home.playerShipEntity!.Figure!.stickerLayer!.Children);
        // This button belongs to the display at home, so the click shows that the display can be
        // used again.
        visit.Game.Click("shopButton");
    }

    /// <summary>
    /// Takes the camera's position and scale three times: in the picker opened from the menu, at
    /// home, and in the picker opened from an item's card. Both ways in must give the same view,
    /// and leaving must bring back the one from home.
    /// </summary>
    [Fact]
    public void Whoever_comes_from_the_bag_sees_the_same_ship_above_the_paint()
    {
        HomeVisit visit = OpenPaint(PaintShop);
        (Vector2, float) ship = View();
        visit.Game.Click("cancelButton");
        visit.Game.Run(1);
        (Vector2, float) atHome = View();
        visit.Game.ClickThrough("equipmentInventoryButton");
        visit.Do(static () => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(PicnicCloth)!));
        visit.Game.Run(1);
        visit.Game.Click("useButton");
        visit.Game.Run(1);
        Assert.Equal(ship, View());
        visit.Game.Click("cancelButton");
        visit.Game.Run(1);
        Assert.Equal(atHome, View());

        (Vector2, float) View() => (visit.Home.focusCamera.Box.Position, visit.Home.currentScale);
    }

    [Fact]
    public void Whoever_looks_behind_the_hull_waits_until_it_has_closed()
    {
        HomeVisit visit = OpenPaint(PaintShop);
        visit.Game.Click("exteriorSwitchButton");
        // Escape must not close the picker while the hull is open, even after more than a second.
        visit.Game.Press(Key.Escape);
        visit.Game.Run(1.2f);
        Assert.NotNull(visit.Ask(static () => ShipColorPickerPanel.Shown));

        visit.Game.Click("cancelButton");
        visit.Game.Run(0.5f);
        // Half a second after cancelling, the hull is opaque again but the picker still stands. It
        // is gone 0.8 seconds later, so closing is a sequence and not a single step.
        Assert.NotNull(visit.Ask(static () => ShipColorPickerPanel.Shown));
        Assert.Equal(1, visit.Home.playerShipEntity!.Figure!.shipExterior!.Alpha, 0.05f);
        visit.Game.Run(0.8f);
        Assert.Null(visit.Ask(static () => ShipColorPickerPanel.Shown));
    }

    [Fact]
    public void An_open_hull_stays_open_when_the_window_changes()
    {
        HomeVisit visit = OpenPaint(PaintShop);
        visit.Game.Click("exteriorSwitchButton");
        visit.Game.Run(1);
        // A new window size makes the view adapt. The hull has to stay fully transparent through
        // that, hence the exact zero.
        visit.Do(() => visit.Game.Stage.Screen = new(1100, 750));
        visit.Game.Run(0.5f);
        Assert.Equal(0, visit.Home.playerShipEntity!.Figure!.shipExterior!.Alpha);
    }

    /// <summary>The server would refuse the paint, so it isn't asked.</summary>
    [Fact]
    public void Stickers_need_no_paint_shop()
    {
        HomeVisit visit = OpenPaint(StickerAlbum);
        visit.Game.Click("stickerButton");
        visit.Game.Click("saveButton");
        visit.Game.Run(1);

        Assert.Single(visit.Player.Get<OvShip>().UsedStickers);
    }

    [Fact]
    public void The_way_to_the_laboratory_leads_to_the_paint_shop_and_is_forgotten_by_who_stays()
    {
        const int SmallLaboratory = 15;
        HomeVisit visit = OpenPaint(StickerAlbum);
        // It tells what the paint shop needs.
        visit.Do(static () => My.Ship.OvMainRooms.First(static room => room.RoomType == RoomType.Research).RoomDesignId = SmallLaboratory);
        visit.Game.Click("stickerButton");
        // The player sets out for the laboratory, declines the question and saves. That must drop
        // the intended way, or saving would open the laboratory after all.
        visit.Game.ClickThrough("paintLaboratoryButton", "noButton", "saveButton");
        visit.Game.Run(1);
        Assert.Null(visit.Ask(static () => ResearchMenuPanel.Shown));

        visit.Do(static () => HomeMenus.Instance!.OpenShipColorPickerMenu());
        visit.Game.Run(1);
        // Nothing has been changed since the picker was opened again, so no question is expected
        // and one click leads there.
        visit.Game.ClickThrough("paintLaboratoryButton");
        visit.Game.Run(1);
        // The selected research and the chosen row of the list are separate values, and both must
        // be the paint shop. If the laboratory isn't open, the default pair of zeros fails the
        // check.
        Assert.Equal((PaintShop, PaintShop), visit.Ask(static () => ResearchMenuPanel.Shown is { } laboratory
            ? (laboratory.currentResearchDesignSelection!.ResearchDesignId,
                ((ListedResearch)laboratory.researchMenuItemsList.Chosen!).Design.ResearchDesignId) : default));
    }

    [Fact]
    public void A_sticker_is_stuck_where_it_is_dragged()
    {
        HomeVisit visit = OpenPaint(StickerAlbum);
        visit.Game.Click("stickerButton");
        visit.Game.Drag("dragIcon", new(-60, 0));
        // A cancelled drag must leave no trace. The first one moved the sticker only sideways, so
        // its y has to stay within 3 of zero, while an accepted drag would have moved it by much
        // more.
        visit.Game.Drag("dragIcon", new(0, 80), isCanceled: true);
        visit.Game.Click("saveButton");
        visit.Game.Run(1);

        OvSticker sticker = Assert.Single(visit.Player.Get<OvShip>().UsedStickers);
        Assert.InRange(sticker.xPos, -200, -20);
        Assert.InRange(sticker.yPos, -3, 3);
    }

    [Fact]
    public void What_stuck_farther_out_on_a_larger_hull_comes_within_reach()
    {
        HomeVisit visit = OpenPaint(StickerAlbum);
        visit.Game.Click("cancelButton");
        visit.Game.Run(1);
        // Set while the picker is closed, because the stickers are laid out when it opens.
        visit.Do(() => My.Ship.UsedStickers = [new() { itemDesignId = Cat, xPos = 5000, yPos = -5000 }]);
        visit.Do(() => HomeMenus.Instance!.OpenShipColorPickerMenu());
        visit.Game.Run(1);

        Image sticker = Assert.Single(visit.Home.playerShipEntity!.Figure!.stickerLayer!.GetAllBelow<Image>());
        OvShip ship = visit.Ask(() => My.Ship);
        // The far position is brought back to the ship's own width and height, and the signs are
        // kept: 5000 and -5000 become the width and the negative height.
        Assert.Equal(((float)ship.Geometry.Width, -(float)ship.Geometry.Height), (sticker.Box.Offset.X, sticker.Box.Offset.Y));
    }

    /// <summary>The picture of the hull is larger than the ship, but nothing is drawn at its edge.</summary>
    [Theory]
    [InlineData(10, false)]
    [InlineData(30, true)]
    public void What_lies_beside_the_ship_can_be_taken_off_at_once(int distance, bool isAsked)
    {
        HomeVisit visit = OpenPaint(StickerAlbum);
        visit.Game.Click("cancelButton");
        visit.Game.Run(1);
        // Positions count from the middle of the ship, so half the width is its right edge. On a
        // ship 400 wide, the cases would put the sticker at 210 and 230. At 10 beyond the edge a
        // click asks nothing, at 30 it brings up the question.
        visit.Do(() => My.Ship.UsedStickers = [new() { itemDesignId = Cat, xPos = ((float)My.Ship.Geometry.Width / 2) + distance }]);
        visit.Do(() => HomeMenus.Instance!.OpenShipColorPickerMenu());
        visit.Game.Run(1);
        visit.Game.Click("dragIcon");
        visit.Game.Run(0.5f);
        Assert.Equal(isAsked, visit.Game.IsShown("OptionPanel(Clone)"));
    }

    /// <summary>In the middle of a hull, where each begins, there may be a grille or a gun.</summary>
    [Fact]
    public void Stickers_lie_over_what_rooms_have_on_the_hull()
    {
        HomeVisit visit = OpenPaint(StickerAlbum);
        visit.Game.Click("stickerButton");

        ShipFigure hull = visit.Home.playerShipEntity!.Figure!;
        Image sticker = Assert.Single(hull.stickerLayer!.GetAllBelow<Image>());
        Image[] parts = [.. hull.exteriorWeaponsLayer!.GetAllBelow<Image>()];
        // The check on all parts would pass for an empty list, so there must be at least one.
        Assert.NotEmpty(parts);
        Assert.All(parts, part => Assert.True(part.Order < sticker.Order));
    }

    /// <summary>There is only one of each, so nothing of them is left to use.</summary>
    [Fact]
    public void What_is_on_the_hull_can_be_taken_off_by_way_of_its_card()
    {
        HomeVisit visit = OpenPaint(PaintShop, StickerAlbum);
        Dress(visit.Game);
        visit.Game.Click("saveButton");
        visit.Game.Run(1);
        // The only cloth is already on the hull. Its card must still offer the use button, which
        // opens the picker with that cloth selected.
        visit.Do(() => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(PicnicCloth)!));
        visit.Game.Run(1);
        visit.Game.Click("useButton");
        visit.Game.Run(1);

        Assert.Equal("Picnic Cloth", visit.Game.TextOf("skinNameText"));
    }

    [Theory]
    [InlineData(PicnicCloth, StickerAlbum, PaintShop, "Research Paint Shop first")]
    [InlineData(Cat, ModuleSockets, StickerAlbum, "Research Sticker Album first")]
    public void What_is_for_the_hull_can_be_used_after_the_research_that_its_card_names(int item, int other, int research, string words)
    {
        // Each case is played twice, in a new visit each time. With only the other research, the
        // card names what is missing and has no use button. With the right one, the button is
        // there and the words are gone.
        foreach (int known in new[] { other, research })
        {
            HomeVisit visit = OpenPaint(known);
            visit.Do(() =>
            {
                // OpenPaint leaves the picker open, so it is closed before the item's card is
                // shown.
                MenuPanelController.CloseAllMenuPanels();
                ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(item)!);
            });
            visit.Game.Run(1);
            Assert.Equal(known == research, visit.Game.IsShown("useButton"));
            Assert.Equal(known == other, visit.Game.TextOf("itemDescriptionText").Contains(words, StringComparison.Ordinal));
        }
    }

    /// <summary>
    /// Needs both the paint shop and the sticker album, and an open picker. Nothing is saved here,
    /// so the caller decides between saving and cancelling.
    /// </summary>
    private static void Dress(Bench game)
    {
        game.Click("hueSlider");
        game.Click("nextSkinButton");
        game.Click("stickerButton");
    }

    /// <summary>
    /// Researches and items are saved before the game starts, so the client loads them as owned.
    /// There is one of each item, which the test of the item's card relies on.
    /// </summary>
    private static HomeVisit OpenPaint(params int[] researches)
    {
        HomeVisit visit = new(prepare: player =>
        {
            int ship = player.Get<OvShip>().ShipId;
            foreach (int design in researches)
                player.Save(new OvResearch { ResearchDesignId = design, ShipId = ship, ResearchState = ResearchState.Completed });
            foreach (int design in new[] { Cat, PicnicCloth, Prism })
                player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = ship });
        });
        visit.Do(() => HomeMenus.Instance!.OpenShipColorPickerMenu());
        visit.Game.Run(1);
        return visit;
    }
}
