using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Selection;
using Orvane.Game.Tests.Home.Scene.Carrying;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Tests.Home.Scene.Selection;

public sealed class SelectionMenuTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private readonly HomeVisit visit = shared.ComeHome();

    [Fact]
    public void A_button_stays_under_the_pointer_while_it_says_why_it_will_not_work()
    {
        const string Refusal = "Somebody is asleep in there, somebody else is reading to them, and nobody wants to be the one who moves the bed.";
        Vector2 place = Offer(static () => new("storeButton", "ui/icon/store", "Store", static () => { }) { Refusal = Refusal });
        Point(place, isDown: false);
        Assert.Equal((Refusal, place), (visit.Game.TextOf("refusalText"), ShipHands.MiddleOf(visit.Game.Named("storeButton"))));
    }

    [Fact]
    public void The_buttons_of_a_low_room_stand_above_it_from_their_first_frame_on()
    {
        SelectionMenu menu = visit.Home.uiManager.selectionMenu;
        SceneObject low = visit.Home.playerShipEntity!.roomEntities.MinBy(static room => room.Object!.Box.WorldPosition.Y)!.Object!;
        visit.Do(() => menu.Show(low, "", static () => [], 0));
        visit.Game.Run(1);
        visit.Do(() => menu.Show(low, "Reactor", static () => [new("storeButton", "ui/icon/store", "Store", static () => { })], 0));
        visit.Game.Run(1 / 60f);
        Vector2 first = menu.Box.WorldPosition;
        visit.Game.Run(1);
        Assert.Equal(first, menu.Box.WorldPosition);
    }

    [Fact]
    public void A_price_that_falls_while_its_button_is_pressed_does_not_take_the_press_away()
    {
        int price = 99, bought = 0;
        Vector2 place = Offer(() => new("rushButton", "ui/icon/clock", $"{price--}", () => bought++));
        Point(place, isDown: true);
        visit.Game.Run(2);
        Point(place, isDown: false);
        Assert.Equal(1, bought);
    }

    [Fact]
    public void Whoever_goes_to_the_laboratory_by_its_sign_has_let_go_of_what_was_chosen()
    {
        ShipHands hands = new(new HomeVisit(shipLevel: 3));
        RoomMainEntity laboratory = hands.Room(static room => room.RoomType == RoomType.Research);
        hands.Choose(hands.Room(static room => room.RoomType == RoomType.Laser));
        hands.ClickAt(ShipHands.MiddleOf(laboratory.Figure!.notification!));
        hands.CloseAll();
        Assert.DoesNotContain(hands.Ship.roomEntities, static room => room.isSelected);
    }

    [Fact]
    public void A_double_click_chooses_something_and_only_a_later_click_lets_go_of_it()
    {
        ShipHands hands = new(visit);
        RoomMainEntity room = hands.Room(static room => room.RoomType == RoomType.Reactor);
        Vector2 place = ShipHands.MiddleOf(room.Object!);
        foreach (bool isDown in new[] { true, false, true, false }) Point(place, isDown);
        Assert.True(room.isSelected);
        visit.Game.Run(1);
        hands.ClickAt(place);
        Assert.False(room.isSelected);
    }

    [Fact]
    public void Whoever_leaps_for_joy_is_not_chosen_by_their_sign_either()
    {
        ShipHands hands = new(visit);
        CharacterMainEntity member = (CharacterMainEntity)hands.Somebody;
        visit.Do(() => CrewGrowing.Instance!.PlayCharacterLevelUpAnimation(member));
        Assert.NotEqual(member.Object, ChosenByItsSign());
        visit.Game.Run(4);
        Assert.Equal(member.Object, ChosenByItsSign());

        SceneObject? ChosenByItsSign()
        {
            visit.Do(static () => MainSceneUIManager.Instance!.Deselect());
            hands.ClickAt(ShipHands.MiddleOf(member.Figure!.TouchableSign!));
            return hands.Display.selectedObject;
        }
    }

    [Fact]
    public void A_member_who_is_still_chosen_after_a_look_at_the_map_stands_in_no_frame()
    {
        ShipHands hands = new(visit);
        CharacterEntity member = hands.Somebody;
        hands.Choose(member);
        for (int flight = 0; flight < 2; flight++)
        {
            visit.Do(static () => GalaxyTransitionController.Instance!.ToggleTransition());
            visit.Game.Run(2.3f);
        }
        Assert.Equal(member.Object, hands.Display.selectedObject);
        Assert.Equal(0, SpriteRendererOverride.GetColor(hands.Display.selectionHighlight).A);
    }

    [Fact]
    public void Until_the_second_victory_rooms_stay_where_they_are_and_first_also_what_is_chosen()
    {
        HomeVisit newcomer = new(shipLevel: 1);
        (bool, bool)[] seen = newcomer.Ask<(bool, bool)[]>(() =>
        {
            MainSceneUIManager display = newcomer.Home.uiManager;
            RoomMainEntity bedroom = newcomer.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
                .First(static room => room.Room!.RoomType == RoomType.Bedroom);
            TutorialManager.tutorialing = true;
            (bool, bool) Look(TutorialStep lesson)
            {
                TutorialManager.Instance.CurrentStep = lesson;
                display.RoomSelected(bedroom);
                bool canStore = display.selectionMenu.buttons.Find("roomRemoveButton") is { Active: true };
                display.CloseSelectionMenu();
                return (canStore, display.selectedObject != null);
            }
            (bool, bool)[] before = [Look(TutorialStep.TapCrewButton), Look(TutorialStep.AdvanceBattleMonitor)];
            My.User.CompletedMissionDesignIds = [1];
            BattleManager.Instance.pvpBattles =
                [new() { OutcomeType = OutcomeType.AttackerWon, AttackingShipId = My.Ship.ShipId, AttackingUserId = My.User.Id }];
            return [.. before, Look(TutorialStep.AdvanceBattleMonitor)];
        });
        Assert.Equal([(false, true), (false, false), (true, false)], seen);
    }

    [Fact]
    public void Whoever_declines_leaves_the_module_chosen_and_the_price_of_charges_gray_until_they_come_back()
    {
        const int TornTrampoline = 2481, Gas = 2;
        HomeVisit poor = new(prepare: static player => player.Do(static own =>
        {
            OvMainItem torn = own.Save(new OvMainItem { ItemDesignId = TornTrampoline, Quantity = 1, ShipId = own.Ship.ShipId });
            OvMainRoom shield = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Shield);
            shield.ModuleItemIds = [torn.ItemId];
            own.Save(shield);
            OvMainItem gas = own.All<OvMainItem>().First(static item => item.ItemDesignId == Gas);
            gas.Quantity = 0;
            own.Save(gas);
        }));
        ShipHands hands = new(poor);
        SceneObject module = hands.Room(static room => room.RoomType == RoomType.Shield).modules[0].Object!;
        hands.Choose(hands.Room(static room => room.RoomType == RoomType.Shield).modules[0], "moduleRepairButton", "noButton");
        Assert.Equal(module, hands.Display.selectedObject);

        RoomMainEntity cannon = hands.Room(static room => room.RoomType == RoomType.Cannon);
        hands.Choose(cannon, "roomRefillButton", "noButton");
        Assert.False(hands.Game.Named("roomRefillButton").Get<Button>()!.Interactable);
        poor.Do(static () => MainSceneUIManager.Instance!.Deselect());
        hands.Choose(cannon);
        Assert.True(hands.Game.Named("roomRefillButton").Get<Button>()!.Interactable);
    }

    /// <summary>Where the only button of the menu is.</summary>
    private Vector2 Offer(Func<SelectionOption> option)
    {
        visit.Do(() => visit.Home.uiManager.selectionMenu.Show(visit.Home.playerShipEntity!.roomEntities[0].Object!, "Reactor",
            () => [option()], seconds: 0.1f));
        visit.Game.Run(1);
        return ShipHands.MiddleOf(visit.Game.Named(option().Name));
    }

    private void Point(Vector2 place, bool isDown)
    {
        visit.Game.Stage.Pointer.Set(place, isDown);
        visit.Game.Run(0.1f);
    }
}
