/*
 * Plays the game through a bench, a home visit or a HomeShip and checks what figures of crew,
 * rooms and ships show: badges, countdowns, notices, colors and sprites. Game state is changed
 * inside Do or Ask, and where a figure needs time to follow, Run, Wait or Tick comes before the
 * assert. Many tests take their game from the shared fixture, others build a player with the ship
 * level they need. Expected pictures are mostly looked up by sprite key or read from the figure's
 * own fields.
 */
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Social;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Net.Transport;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Entities;

/// <summary>What players see of rooms and crew besides the art itself.</summary>
public sealed class FigureTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private const int DustMouse = 1601;

    [Fact]
    public void Crew_in_menus_have_their_pets_and_a_mark_while_they_are_new()
    {
        Bench game = shared.Aboard;
        game.Do(() =>
        {
            OvCharacter record = My.Ship.Characters[0];
            record.IsNewThisSession = true;
            CharacterUIEntity member = CharacterManager.Instance.CreateNonStandardCrew(game.Stage.Create("place"), record);
            CrewMenuFigure figure = member.MenuFigure!;
            // The marker is switched on by hand, so the test does not rest on how creation sets
            // it. ShowStatsPanel then has to clear both the flag in the record and the marker,
            // while RemoveGears only deactivates the pet, whose object remains.
            figure.newMarker!.Active = true;
            figure.WearView(ItemManager.Instance.GetItemDesignByID(DustMouse), ItemSubType.EquipmentPet);
            Assert.True(figure.pet!.Active);
            figure.ShowStatsPanel();
            Assert.Equal((false, false), (record.IsNewThisSession, figure.newMarker.Active));
            figure.RemoveGears();
            Assert.False(figure.pet.Active);
        });
    }

    [Fact]
    public void What_somebody_was_saying_is_over_when_the_player_comes_back_from_the_map()
    {
        HomeVisit visit = new();
        CrewFigure figure = visit.Home.playerShipEntity!.characterEntities[0].Figure!;
        visit.Do(() => figure.ShowDialogWithMessage(CrewFigure.SAME_ROOM));
        Assert.True(figure.dialogPanel!.IsShown);
        visit.Game.Click("mapButton");
        visit.Game.Run(2);
        visit.Game.Click("returnToShipButton");
        visit.Game.Run(2);
        // The figure itself must be shown again, otherwise a hidden dialog would prove nothing: it
        // could be out of sight just because its owner is.
        Assert.Equal((true, false), (figure.Object.IsShown, figure.dialogPanel.IsShown));
    }

    [Fact]
    public void A_figure_follows_what_the_server_tells_of_its_member_and_keeps_what_a_menu_made_of_it()
    {
        const int PimOstler = 101, Stapler = 1401, Blade = 1431, Hat = 1101;
        Player player = Player.AtHome(3);
        OvMainCharacter member = player.See(static owner => owner.All<OvMainCharacter>().Find(static member => !member.IsCaptain)!);
        OvMainItem weapon = player.Save(new OvMainItem { ItemDesignId = Stapler, Quantity = 1, ShipId = member.ShipId });
        member.CharacterDesignId = PimOstler;
        member.Level = 3;
        // The member is saved at level 3 with the experience for level 4, so that the upgrade
        // below has what it needs and both level texts can be expected to read 4.
        member.Xp = CrewLevels.ExperienceFor(4, Rarity.Common);
        member.EquippedItemIds = [weapon.ItemId];
        player.Save(member);
        HomeShip ship = new(player, isShown: true);
        CharacterEntity aboard = ship.Entity.characterEntities.Find(aboard => aboard.Id == member.CharacterId)!;
        // The card is built from the very record the member aboard holds. That is why one upgrade,
        // or one push from the server, has to reach both figures.
        CrewFigure card = ship.Do(() =>
            CharacterManager.Instance.CreateNonStandardCrew(aboard.Object!.Stage.Create("place"), aboard.Character!).Figure!);
        ship.Do(() =>
        {
            // Hat and black color are given to the card alone and are not in the record. A refresh
            // that rebuilt the card from the record would lose them, which the assert on parts[0]
            // would catch.
            card.WearView(ItemManager.Instance.GetItemDesignByID(Hat), ItemSubType.EquipmentHead);
            card.SetPartsColor(Color.Black);
        });

        ship.Do(() => CharacterManager.Instance.UpgradeCharacter(aboard.Character!, null));
        ship.Wait(default);
        Assert.Equal(("4", "4"), (aboard.Figure!.crewLevelText!.Value, card.crewLevelText!.Value));
        Assert.Equal((true, Color.Black), (card.parts[0].subPart.Exists(), card.parts[0].Object.Get<Image>()!.Color));

        // The item keeps its id and changes only its design, so the member's EquippedItemIds still
        // point at it. The push has to lead from the item to whoever wears it, and the sub part of
        // parts[1] then bears the sprite key of the new design.
        weapon.ItemDesignId = Blade;
        ship.Do(() => Notice.Tell($"<Push>{weapon.Serialize()}</Push>"));
        ship.Wait(default);
        Assert.All([aboard.Figure, card],
            static figure =>
                Assert.Equal(ItemManager.Instance.GetItemDesignByID(Blade)!.ImageSprite!.SpriteKey, figure.parts[1].subPart!.Name));
    }

    [Fact]
    public void The_countdown_over_somebody_follows_what_keeps_them_away()
    {
        HomeShip ship = new(shared.ComeHome());
        CharacterEntity member = ship.Entity.characterEntities.Find(static member => member.CurrentRoom != null)!;
        // Select is lazy, so each date is set, waited for and read before the next one is set.
        // With 0 hours the date is already reached, and the result is null instead of a text such
        // as 0h.
        Assert.Equal(["3h", "2h", null], new[] { 3, 2, 0 }.Select(hours =>
        {
            ship.Do(() => member.Character!.AvailableDate = My.Now.AddHours(hours));
            ship.Wait(default);
            return member.Figure!.notification?.notificationText.Get<Text>()!.Value;
        }));
    }

    [Fact]
    public void Whoever_steps_out_of_the_capsule_walks_about_like_the_others()
    {
        HomeShip ship = new(shared.ComeHome());
        CharacterMainEntity pupil = (CharacterMainEntity)ship.Entity.characterEntities.Find(static member => member.CurrentRoom != null)!;
        ship.Do(() =>
        {
            // The date has to lie ahead before InitializeAnimation runs, so that the member starts
            // out as somebody who is away. The wait of three hours then brings that date, and the
            // five short waits leave time for stepping out before wander and full alpha are
            // checked.
            pupil.Character!.AvailableDate = My.Now.AddHours(3);
            pupil.InitializeAnimation();
        });
        ship.Wait(TimeSpan.FromHours(3));
        for (int second = 0; second < 5; second++) ship.Wait(default);
        Assert.Equal((true, 1), (pupil.wander, pupil.Object!.Alpha));
    }

    [Fact]
    public void Guests_of_the_fleet_go_home_when_the_player_leaves_it()
    {
        HomeShip ship = new(Player.AtHome(3), isShown: true);
        CharacterEntity guest = ship.Entity.characterEntities.Find(static member => member.CurrentRoom != null)!;
        ship.Do(() =>
        {
            // A foreign owner ship and a deployment date make a guest of one of the player's own
            // crew. Deployed just now, the guest has the full 24 hours left, yet leaving the fleet
            // removes them at once rather than when the countdown ends.
            guest.Character!.OwnerShipId = 1;
            guest.Character.DeploymentDate = My.Now;
        });
        ship.Wait(default);
        Assert.Equal("24h", guest.Figure!.notification!.notificationText.Get<Text>()!.Value);
        ship.Do(AllianceManager.Instance.ResetCurrentAlliance);
        ship.Wait(default);
        Assert.DoesNotContain(guest, ship.Entity.characterEntities);
    }

    [Fact]
    public void Somebody_who_can_use_their_power_in_a_battle_shines_until_it_is_used()
    {
        Bench game = shared.Aboard;
        CharacterEntity member = null!;
        game.Do(() =>
        {
            OvBattleCharacter record = new();
            // Only a member whose design has a special ability can shine, so the first such one is
            // taken. The battle record is a new object, and raising its level leaves the level of
            // the ship's own record alone.
            record.CopyFrom(My.Ship.Characters.First(member =>
                member.CharacterDesign!.SpecialAbilityType != SpecialAbilityType.None));
            record.Level = 10;
            member = CharacterManager.Instance.CreateCrew(EntityCategory.Battle, null, null, record, null, showsStats: false);
        });
        Assert.Equal((true, "PowerReady"), Signs());
        member.usePowerFrame = 1;
        Assert.Equal((false, "Border"), Signs());

        (bool, string) Signs()
        {
            // A tick of zero length lets the figure look at its member again without any time
            // passing, so the change between the two calls comes from usePowerFrame alone.
            game.Game.Tick(0);
            return (member.Figure!.superPowerIcon!.Active, member.Figure.parts[0].Object.Get<Image>()!.Material!.Name);
        }
    }

    [Fact]
    public void Head_and_body_burst_of_somebody_who_falls_in_a_fight_on_foot()
    {
        Bench game = shared.Aboard;
        game.Do(() =>
        {
            OvBattleCharacter record = new();
            record.CopyFrom(My.Ship.Characters[0]);
            CharacterAdventureEntity member = CharacterManager.Instance.CreateAdventureCrew(game.Stage.Create("place"), record,
                null, null, showsStats: false);
            // Hp is filled first so that setting it to 0 is a real fall from full health. The
            // parts are read in the same block, so the images of head and body must be disabled at
            // once and only the legs remain enabled.
            member.Hp = member.MaxHp;
            member.Hp = 0;
            Assert.Equal([CharacterPartType.Leg], member.Figure!.parts.Where(static part => part.Object.Get<Image>()!.Enabled)
                .Select(static part => part.OvCharacterPart!.CharacterPartType));
        });
    }

    /// <summary>As whoever scrolls through the crew before a fight on foot sees.</summary>
    [Fact]
    public void Whoever_comes_back_into_view_has_their_level_badge_and_chosen_value_again()
    {
        const int Hurrying = 101;
        Bench game = shared.Aboard;
        SceneObject place = game.Stage.Create("place");
        CharacterAdventureEntity member = game.Ask(() =>
        {
            CharacterDesign design = CharacterManager.Instance.GetCharacterDesignByID(Hurrying)!;
            OvBattleCharacter record = new(design) { CharacterDesignId = Hurrying, Level = CrewLevels.FirstAbility, BoostLevel = 1 };
            return CharacterManager.Instance.CreateAdventureCrew(place, record, null, null, showsStats: false);
        });
        member.Figure!.sortType = SortType.ABL;
        // The place above the figure is switched off and on, not the figure itself, with time to
        // react after each step. Badges and bar text are checked only after the last return.
        foreach (bool isSeen in (ReadOnlySpan<bool>)[true, false, true])
        {
            game.Do(() => place.Active = isSeen);
            game.Run(0.1f);
        }
        Assert.Equal((true, true), (member.Figure.crewLevelFrame!.IsShown, member.Figure.crewTierFrame!.IsShown));
        // The format drops a decimal that is zero: 12 is shown as 12 and 12.5 as 12.5.
        Assert.Equal($"{member.Character!.currentStats.ABL:0.#}", member.Figure.barText!.Value);
    }

    /// <summary>Both are 0 for somebody new.</summary>
    [Fact]
    public void Crew_that_is_sorted_by_another_value_shows_it_also_when_it_is_as_high()
    {
        const int Hurrying = 101;
        Bench game = shared.Aboard;
        CharacterUIEntity member = game.Ask(() => CharacterManager.Instance.CreateNonStandardCrew(game.Stage.Create("place"),
            new(CharacterManager.Instance.GetCharacterDesignByID(Hurrying)!) { CharacterDesignId = Hurrying, Level = 1 }));
        // Each sort is set, given 0.1 s and read before the next, as Select is lazy. The number
        // stays the same when the sort changes, so a text that waited for a different number would
        // not be enough.
        Assert.Equal(["0", "0"], new[] { SortType.ABL, SortType.RST }.Select(sort =>
        {
            member.Figure!.sortType = sort;
            game.Run(0.1f);
            return member.Figure.barText!.Value;
        }));
    }

    [Fact]
    public void The_ship_at_home_bears_the_fleets_badge_and_its_crew_show_who_belong_together()
    {
        HomeVisit visit = new();
        Assert.Contains(visit.Home.playerShipEntity!.characterEntities, static member => member.Figure!.passiveAura!.Active);
        // The flag depends on the fleet id of the ship's record: it is off before the id is set
        // and on after the next frames.
        Assert.False(visit.Home.playerShipEntity.Figure!.flagIcon!.Active);
        visit.Do(() => visit.Home.playerShipEntity.OvShip!.AllianceId = 3);
        visit.Game.Run(0.1f);
        ShipEntity ship = visit.Home.playerShipEntity;
        SceneObject flag = ship.Figure.flagIcon;
        Assert.True(flag.Active);
        // In a face-off it is mirrored with the ship.
        float aside = flag.Box.WorldPosition.X - ship.Figure.Box.WorldPosition.X;
        visit.Do(() =>
        {
            ship.FlipShip();
            ship.Figure.UpdateFleetFlagIcon();
        });
        // The last argument is a tolerance in units, not a number of decimals. If the flag stood
        // 40 to the right of the ship, anything from -42 to -38 passes after the flip.
        Assert.Equal(-aside, flag.Box.WorldPosition.X - ship.Figure.Box.WorldPosition.X, 2f);
    }

    [Fact]
    public void Crew_at_home_who_come_back_into_view_go_on_breathing()
    {
        HomeVisit visit = shared.ComeHome();
        CharacterEntity member = visit.Home.playerShipEntity!.characterEntities.Find(static member => member.CurrentRoom != null)!;
        // InitializeAnimation is called in the hidden round too, where it must not leave the
        // figure unable to start again. The last round has to end with the first part active.
        foreach (bool isSeen in (ReadOnlySpan<bool>)[true, false, true])
        {
            visit.Do(() =>
            {
                member.Object!.Active = isSeen;
                member.InitializeAnimation();
            });
            visit.Game.Run(0.1f);
        }
        Assert.True(member.Figure!.parts[0].active);
    }

    [Fact]
    public void A_room_with_a_skin_of_its_own_leaves_the_ship_its_shield_and_its_flames()
    {
        const int KnittedReactor = 501;
        Bench game = Player.AtHome(shipLevel: 5).PlayAboard();
        game.Do(() =>
        {
            // Each room gets the same skin, so whichever one the ship looks at for shield or
            // engine has a skin of its own. The shield still has to be the common sprite, and no
            // cosmetic particle may be made for engine 0.
            foreach (OvRoom room in My.Ship.Rooms) room.CurrentSkinId = KnittedReactor;
            ShipManager.Instance.CreateLightShip(My.Ship, game.Stage.Create("place"), null, static ship =>
            {
                Assert.Equal(SpriteManager.GetSpriteByKey("Shield")!.EngineSprite, ship.Figure!.shipShield!.Get<Image>()!.Sprite);
                Assert.False(ship.Figure.CreateEngineCosmeticParticle(0));
            });
        });
    }

    [Fact]
    public void What_a_room_has_to_tell_stands_above_it_as_long_as_it_is_true()
    {
        HomeShip home = new(Player.AtHome(shipLevel: 3), isShown: true);
        // The notice is fetched once and read again later, so it is this same object that must go
        // inactive when a research with the state Researching is entered.
        SceneObject notice = home.Room(RoomType.Research).Figure!.notification!;
        Assert.Equal(("Research", true), (notice.GetBelow<Text>()!.Value, notice.Active));
        home.Do(static () =>
            ResearchManager.Instance.AddObjectToResearchDict(new()
                { ResearchId = 1, ResearchDesignId = 17, ResearchState = ResearchState.Researching }));
        home.Wait(default);
        Assert.False(notice.Active);
    }

    [Fact]
    public void A_room_that_digs_says_that_it_is_full_until_it_is_emptied()
    {
        HomeShip home = new(Player.AtHome(shipLevel: 3), isShown: true);
        RoomMainEntity laser = home.Room(RoomType.Laser);
        SceneObject notice = laser.Figure!.notification!;
        Assert.False(notice.Active);
        // A day is long enough for the laser to fill up. The storage room is checked at the same
        // moment to show that time alone does not raise the notice, and collecting has to take it
        // down again.
        home.Wait(TimeSpan.FromDays(1));
        Assert.Equal(("Full", true), (notice.GetBelow<Text>()!.Value, notice.Active));
        Assert.False(home.Room(RoomType.Storage).Figure!.notification!.Active);
        home.Do(laser.CollectWhatWaits);
        home.Wait(default);
        Assert.False(notice.Active);
    }

    [Fact]
    public void The_countdown_of_a_room_that_had_something_to_tell_keeps_the_place_of_its_name()
    {
        HomeShip home = new(Player.AtHome(shipLevel: 3), isShown: true);
        RoomMainEntity lab = home.Room(RoomType.Research);
        // A research room of this ship level starts with a notice above it, as an earlier test
        // shows. Once the upgrade is under construction the timer has to be on and the name off,
        // notice or not.
        home.Do(() => RoomManager.Instance.ReplaceRoomNew(My.Ship, lab, lab.RoomDesign!.UpgradedRoomDesigns[0], constructing: true,
            isMainSceneEntity: true, skinId: 0));
        home.Wait(default);
        Assert.Equal((true, false), (lab.Figure!.timerText!.Active, lab.Figure.text!.Active));
    }

    [Fact]
    public void Bars_of_power_that_do_not_fit_beside_each_other_go_on_below()
    {
        HomeShip home = new(Player.AtHome(shipLevel: 10), isShown: true);
        SceneObject[] Bars(RoomType type) => [.. home.Room(type).Figure!.hpBars];
        // Distinct leaves a single height, so each bar of the laser is 5 high. The reactor has
        // more bars than fit in one row: there they are 3 high and stand at two different heights.
        Assert.Equal([5], Bars(RoomType.Laser).Select(static bar => bar.Box.Size.Y).Distinct());
        SceneObject[] many = Bars(RoomType.Reactor);
        // Bar positions count from the middle of the parent, so half its width is the limit on
        // either side: a parent 50 wide allows -25 to 25.
        float reach = many[0].Parent!.Box.Size.X / 2;
        Assert.Equal((3, 2), (many[0].Box.Size.Y, many.Select(static bar => bar.Box.Position.Y).Distinct().Count()));
        Assert.All(many, bar => Assert.InRange(bar.Box.Position.X, -reach, reach));
    }

    [Fact]
    public void A_weapon_lights_up_when_it_fires()
    {
        HomeShip home = new(shared.ComeHome());
        RoomEntity laser = home.Room(RoomType.Laser);
        // The sprite name is read in the same block that starts the animation, before any frame
        // can move it on. A second later the usual picture must be back.
        string lit = home.Do(() =>
        {
            laser.Figure!.RunActivateAnimation();
            return laser.Object!.Get<Image>()!.Sprite!.Name;
        });
        Assert.Equal("room/laser/fire", lit);
        home.Wait(TimeSpan.FromSeconds(1));
        Assert.StartsWith("room/laser/on", laser.Object!.Get<Image>()!.Sprite!.Name);

        home.Do(() =>
        {
            // The room is destroyed while it is still lit from firing. The end of that animation
            // must not put the working picture back over the wreck.
            laser.Figure!.RunActivateAnimation();
            laser.Figure.ShowDestroyed(isDestroyed: true);
        });
        string broken = laser.Object.Get<Image>()!.Sprite!.Name;
        home.Wait(TimeSpan.FromSeconds(1));
        string wreck = home.Do(() => laser.Figure!.interiorDestroyedSprite!.EngineSprite!.Name);
        // Crossing the pairs compares three names with one assert: the picture right after the hit
        // equals the wreck, and the picture a second later equals the one right after the hit.
        Assert.Equal((wreck, broken), (broken, laser.Object.Get<Image>()!.Sprite!.Name));
    }

    [Fact]
    public void Nothing_hovers_over_the_legs_of_whoever_was_blended()
    {
        HomeVisit visit = shared.ComeHome();
        CrewFigure figure = visit.Home.playerShipEntity!.characterEntities.Find(static member => member.CurrentRoom != null)!.Figure!;
        // The accessory is switched on by hand, so that its being off afterwards is the work of
        // Die.
        figure.accessory!.Active = true;
        visit.Do(figure.Die);
        visit.Game.Run(0.1f);
        Assert.Equal((false, false), (figure.accessory.Active, figure.crewLevelFrame!.IsShown));
    }

    [Fact]
    public void A_building_site_that_is_hit_breaks_on_the_hull_alone()
    {
        HomeShip home = new(shared.ComeHome());
        RoomEntity laser = home.Room(RoomType.Laser);
        (Sprite? Inside, Sprite? Outside)[] seen = home.Do(() =>
        {
            laser.Room!.constructing = true;
            RoomFigure figure = laser.Figure!;
            // RefreshImage has to follow the change of constructing, or the first look would still
            // show the finished room. The three looks are then taken in the order written: whole,
            // destroyed, mended.
            figure.RefreshImage();
            (Sprite?, Sprite?) whole = Look(), broken = Show(isDestroyed: true), mended = Show(isDestroyed: false);
            // The visit comes from the shared fixture, so the room is put back to finished before
            // the block ends.
            laser.Room.constructing = false;
            figure.RefreshImage();
            return new[] { whole, broken, mended };

            (Sprite?, Sprite?) Show(bool isDestroyed)
            {
                figure.ShowDestroyed(isDestroyed);
                return Look();
            }

            (Sprite?, Sprite?) Look() => (figure.Object.Get<Image>()!.Sprite, figure.exterior!.Get<Image>()!.Sprite);
        });
        // The inside stays the same in all three looks. Only the outside changes, to the destroyed
        // picture in the second, and it returns to the first one when mended.
        Assert.Equal([seen[0], (seen[0].Inside, home.Do(() => laser.Figure!.exteriorDestroyedSprite!.EngineSprite)), seen[0]], seen);
    }

    /// <summary>
    /// The ids stand on both sides of a limit: 1,000,000 has no plate, 1,000,001 has one. For the
    /// latter the mask decides the color, here 0b100101 for green and 0b11 for navy.
    /// </summary>
    [Theory]
    [InlineData(1_000_000, 0b100101, null)]
    [InlineData(1_000_001, 0b100101, "ui/tag/green")]
    [InlineData(1_000_001, 0b11, "ui/tag/navy")]
    public void The_level_of_fused_crew_has_the_color_of_what_they_can_wear(int id, int mask, string? plate)
    {
        Bench game = shared.Aboard;
        SceneObject frame = null!;
        game.Do(() =>
        {
            CharacterDesign design = new() { CharacterDesignId = id, EquipmentMask = mask, MaxCharacterLevel = 40 };
            frame = CharacterManager.Instance.CreateNonStandardCrew(game.Stage.Create("place"),
                new OvBattleCharacter(design)).Figure!.crewLevelFrameBg!;
        });
        game.Run(0.5f);
        // A frame that is off may still hold a sprite, so its name counts only while the frame is
        // active.
        Assert.Equal((plate != null, plate), (frame.Active, frame.Get<Image>()!.Sprite is { } shown && frame.Active ? shown.Name : null));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.4, 3)]
    [InlineData(1, 5)]
    public void A_hold_looks_as_full_as_it_is(double share, int picture)
    {
        HomeShip home = new(shared.ComeHome());
        RoomEntity hold = home.Entity.roomEntities.First(static room =>
            room.RoomDesign is { RoomType: RoomType.Storage, ManufactureType: ItemType.Mineral });
        // The cast drops fractions. With a capacity of 1000 and a share of 0.4 the hold has 400
        // and must show picture 3, which is Frames[2] because pictures count from 1 here.
        home.Do(() => home.Record.TotalMinerals = (int)(home.Record.MineralCapacity * share));
        home.Wait(default);
        Sprite shown = hold.Object!.Get<Image>()!.Sprite!;
        Sprite strip = home.Entity.Figure!.Stage.Sprites.Find("room/mineral-storage/fill")!;
        Assert.Equal(strip.Frames[picture - 1].Source, shown.Source);
    }

    [Fact]
    public void Rooms_at_home_have_a_lamp_where_the_player_wants_light()
    {
        HomeShip home = new(shared.ComeHome());
        bool isWanted = home.Do(static () => Configuration.Instance.LightingFeatureEnabled);
        // The pattern leaves out single-grid rooms and those without a design. The comparison
        // works both ways: with the setting off, a lamp is as wrong as a missing one with it on.
        Assert.All(home.Entity.roomEntities.Where(room => room is { RoomDesign.IsSingleGrid: false }),
            room => Assert.Equal(isWanted, room.Figure!.roomLight != null));
    }
}
