using System.Numerics;
using Orvane.Game;
using Orvane.Game.Ai.Editor;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Galaxy;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Store.Shop;
using Orvane.Headless;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>
/// What clicks by chance hardly ever come to, because it takes several right ones in a row. Each errand begins at home and goes as far
/// as the way is open.
/// </summary>
/// <param name="note">Hears what is used.</param>
internal sealed class Errands(Bench game, Random dice, Action<string> note)
{
    private const float Pause = 2, Countdown = 4, Unpacking = 12;
    private const int Patience = 20;

    private static readonly TimeSpan look = TimeSpan.FromMinutes(10), longestTraining = TimeSpan.FromHours(9);
    private static readonly string[] shopCounters = ["weaponsMenuButton", "defenceMenuButton", "supportMenuButton", "resourcesMenuButton"];

    private static readonly string[] itemDeeds =
    [
        "useButton", "equipButton", "repairButton", "upgradeButton", "sellButton", "donateButton", "giftButton", "recycleButton",
    ];

    private readonly Hands hands = new(game);

    private RoomMainEntity[] Rooms => [.. hands.Ship.roomEntities.OfType<RoomMainEntity>()];

    public void GoOnOne()
    {
        Action[] all = [Fight, Avenge, ReadStory, ReadLetters, BuyFromOthers, MergeCrew, Train, TeachSomebody, VisitMerchant,
            GiveOrders, TakeRewards, MoveRoom, BuildRoom, UpgradeRoom, ImproveHull, Research, Travel, TakeItem, FireSomebody];
        all[dice.Next(all.Length)]();
    }

    /// <summary>What a player comes for every day.</summary>
    public void Earn()
    {
        Action[] all = [Fight, ReadStory, ReadLetters, TakeRewards, Travel, VisitMerchant, OpenParcel];
        all[dice.Next(all.Length)]();
    }

    /// <summary>Against whomever the server finds.</summary>
    private void Fight() => Press("mapButton", "pvpButton", "okButton", "matchmakingStartBattleButton");

    private void Avenge() => Press("trophyButton", "starlogTab", "revengeButton", "matchmakingStartBattleButton");
    private void ReadStory() => Press("missionsButton", "MissionRow(Clone)");
    private void TakeRewards() => Press("trophyButton", "tasksTab", "collectButton", "achievementsTab", "collectButton");
    private void ReadLetters() => Press("messageButton", "inboxTab", "inboxCollectButton");

    private void BuyFromOthers()
    {
        Press("messageButton", "marketTab", "marketBuyButton");
        Confirm();
    }

    private void MergeCrew()
    {
        CharacterEntity[] crew = [.. hands.Ship.characterEntities
            .Where(static member => member is { Character: not null, CurrentRoom: not null })];
        (CharacterEntity, CharacterEntity)? pair = game.Ask(() => crew.SelectMany(_ => crew, static (first, second) => (first, second))
            .Where(static two => new CrewPair(two.first.Character!, two.second.Character!).CanMerge)
            .Cast<(CharacterEntity, CharacterEntity)?>().FirstOrDefault());
        if (pair is not var (first, second) || FindRoom(RoomType.Bedroom) is not { friendlyCharactersInRoom.Count: 0 } bedroom) return;
        foreach (CharacterEntity member in new[] { first, second }) Lead(member, bedroom);
        note("(the bedroom)");
        hands.Choose(bedroom);
        Press("roomPrestigeButton");
        Confirm();
    }

    /// <summary>Some give up, some can't wait, and others come back when it has ended.</summary>
    private void Train()
    {
        if (FindRoom(RoomType.Training) is not { } gym) return;
        CharacterEntity? member = gym.friendlyCharactersInRoom.FirstOrDefault()
            ?? hands.Ship.characterEntities.Find(static other => other is { CurrentRoom: not null, Character.IsCaptain: false });
        if (member == null) return;
        if (member.CurrentRoom != gym) Lead(member, gym);
        note("(somebody in the gym)");
        hands.Choose(member);
        Press("characterTrainButton", "confirmTrainingButton");
        Confirm();
        if (dice.Next(3) == 0) game.Skip(longestTraining);
        if (member.Figure == null) return;
        hands.Choose(member);
        if (dice.Next(2) == 0) Press("characterRushButton");
        else Press("characterTrainButton", "cancelTrainingButton");
        Confirm();
    }

    private void TeachSomebody()
    {
        CharacterEntity[] crew = [.. hands.Ship.characterEntities.Where(static member => member.CurrentRoom != null)];
        if (crew.Length == 0) return;
        note("(somebody learns)");
        hands.Choose(Any(crew));
        Press("characterProfileButton", "levelUpButton");
        Confirm();
    }

    /// <summary>Waits on the map until the merchant can be met, and flies there.</summary>
    private void VisitMerchant()
    {
        Press("mapButton");
        for (int i = 0; i < Patience && game.Ask(static () => GalaxyTransitionController.Instance is { IsGalaxyMapVisible: true })
            && game.Stage.Find<GalaxySceneController>() is { } map; i++)
        {
            OvSystemMarker? merchant = map.markerShipEntitiesDictionary.Values.Select(static ship => ship.ShipMarker?.systemMarker)
                .FirstOrDefault(static marker => marker?.MarkerType == MarkerType.MerchantShip);
            if (merchant == null) return;
            note("(a merchant)");
            game.Do(() => map.view.InspectMarker(merchant, null));
            game.Run(Pause);
            if (!Press("interactButton")) Press("closeButton");
            else if (Press("buyButton"))
            {
                Confirm();
                return;
            }
            game.Skip(look);
        }
    }

    /// <summary>To somebody or for a gun, by chance. Others get the same.</summary>
    private void GiveOrders()
    {
        GameEntity[] all = [.. hands.Ship.characterEntities.Where(static member => member.CurrentRoom != null),
            .. Rooms.Where(static room => room.RoomDesign?.HasFlag(RoomFlags.RequireTarget) == true)];
        if (all.Length == 0) return;
        note("(somebody gets orders)");
        hands.Choose(Any(all));
        if (!Press("characterAIButton") && !Press("roomAIButton") || !Press("newCommandButton")) return;
        for (int i = 0; i < Patience && !Press("sendButton"); i++)
        {
            AIEditButtonBase[] words = [.. game.Stage.FindAll<AIEditButtonBase>().Where(word => game.IsWithinReach(word.Object))];
            if (words.Length > 0) hands.ClickAt(Hands.MiddleOf(Any(words).Object));
            Press("confirmButton");
        }
        Press("copyButton", "nextEntity", "pasteButton", "deleteButton");
    }

    /// <summary>To a free place, or on to another one of its size: then they change places.</summary>
    private void MoveRoom()
    {
        // The league's ships can be cleared.
        if (Rooms is not { Length: > 0 } rooms) return;
        RoomMainEntity room = Any(rooms);
        Vector2[] places = [.. hands.Places(room.RoomDesign!, isFree: true, room, isSwap: dice.Next(2) == 0)
            .Select(static place => place.Pixel)];
        note("(a room is moved)");
        hands.Move(room, places.Length > 0 ? Any(places) : Hands.MiddleOf(Any(rooms).Object!));
    }

    private void BuildRoom()
    {
        Press("shopButton", Any(shopCounters));
        ShopRoomCell[] offers = [.. game.Stage.FindAll<ShopRoomCell>().Where(cell => game.IsWithinReach(cell.Object))];
        if (offers.Length == 0) return;
        ShopRoomCell offer = Any(offers);
        RoomDesign design = offer.Record.Design;
        note($"(the shop's {design.RoomName})");
        hands.ClickAt(Hands.MiddleOf(offer.Object));
        if (!Press("roomsSubMenuBuyButton")) return;
        Confirm();
        if (hands.Places(design).Select(static place => place.Pixel).ToArray() is not { Length: > 0 } places) return;
        hands.Build(Any(places));
        EndWork();
    }

    private void UpgradeRoom()
    {
        RoomMainEntity[] rooms = game.Ask(() => Rooms.Where(static room =>
            room.RoomDesign?.UpgradedRoomDesigns.Exists(static next => RoomWorks.IsReached(next, My.Ship)) == true).ToArray());
        if (rooms.Length == 0) return;
        RoomMainEntity room = Any(rooms);
        note("(a room is improved)");
        hands.Choose(room);
        Press("roomUpgradeButton", "roomMenuUpgradeRoomButton", "roomsSubMenuBuyButton");
        Confirm();
        EndWork();
    }

    /// <summary>Some can't wait for it, others change their mind.</summary>
    private void EndWork()
    {
        Press(dice.Next(2) == 0 ? ["roomCancelButton"] : ["roomRushFreeButton", "roomRushButton"]);
        Confirm();
    }

    private void ImproveHull()
    {
        Press("shopButton", "shipsMenuButton", "shipsSubMenuBuyButton");
        Confirm();
    }

    private void Research()
    {
        if (FindRoom(RoomType.Research) is not { } laboratory) return;
        note("(the laboratory)");
        hands.Choose(laboratory);
        if (Press("roomCancelResearchButton") || Press("roomResearchButton", "researchMenuBuyButton")) Confirm();
    }

    /// <summary>To a star in view, rather to one where something can be had. Some can't wait to be there, or to have it.</summary>
    private void Travel()
    {
        Press("mapButton");
        if (game.Stage.Find<GalaxySceneController>() is not { } map) return;
        SystemNodeEntity[] stars = [.. map.systemNodeEntitiesDictionary.Values.Where(star => game.IsWithinReach(star.Object))];
        if (stars.Length == 0) return;
        SystemNodeEntity[] rich = [.. stars.Where(star => game.Ask(() => GalaxyManager.Instance
            .GetAllSystemMarkersForStarSystem(star.systemNode.Id).Any(static marker => marker.MarkerType == MarkerType.Mining)))];
        note("(a star)");
        hands.ClickAt(Hands.MiddleOf(Any(rich.Length > 0 ? rich : stars).Object));
        game.Run(Pause);
        if (Press("goButton", "rushTravelButton") || Press("rushExplorationButton")) Confirm();
        for (int i = 0; i < 2 && Press("markerButton"); i++) Confirm();
    }

    /// <summary>Something out of the store is used, worn, sold or given away.</summary>
    private void TakeItem()
    {
        EquipmentInventoryItem[] items = OpenStore();
        if (items.Length == 0) return;
        note("(an item)");
        hands.ClickAt(Hands.MiddleOf(Any(items).Object));
        game.Run(Pause);
        if (!Press(Any(itemDeeds))) return;
        Press("digit9", "digit0", "confirmButton", "useItemButton", "wearButton");
        Confirm();
    }

    private void OpenParcel()
    {
        EquipmentInventoryItem[] items = OpenStore();
        if (game.Ask(() => items.FirstOrDefault(static item =>
            item.item?.ItemDesign is { ItemSubType: ItemSubType.InstantPrize or ItemSubType.Consumable })) is not { } parcel) return;
        note("(a parcel)");
        hands.ClickAt(Hands.MiddleOf(parcel.Object));
        game.Run(Pause);
        if (!Press("useButton")) return;
        Confirm();
        game.Run(Countdown);
        if (!Press("openCrateButton")) return;
        game.Run(Unpacking);
        note("(what was in it)");
    }

    /// <summary>What of it is in view.</summary>
    private EquipmentInventoryItem[] OpenStore()
    {
        Press("equipmentInventoryButton");
        return [.. game.Stage.FindAll<EquipmentInventoryItem>().Where(item => game.IsWithinReach(item.Object))];
    }

    private void FireSomebody()
    {
        CharacterEntity[] crew = [.. hands.Ship.characterEntities
            .Where(static member => member is { CurrentRoom: not null, Character.IsCaptain: false })];
        if (crew.Length == 0) return;
        note("(somebody is fired)");
        hands.Move(Any(crew), hands.Overboard);
        Confirm();
    }

    private T Any<T>(T[] all) => all[dice.Next(all.Length)];

    private RoomMainEntity? FindRoom(RoomType type) =>
        hands.Ship.roomEntities.OfType<RoomMainEntity>().FirstOrDefault(room => room.RoomDesign?.RoomType == type);

    private void Lead(CharacterEntity member, RoomMainEntity room)
    {
        note($"(somebody goes to the {room.RoomDesign?.RoomType} room)");
        hands.Move(member, Hands.MiddleOf(room.Object!));
    }

    private void Confirm()
    {
        game.Run(Countdown);
        Press("okButton", "okPurchaseButton");
    }

    /// <summary>One after the other, as far as they are there. True when the last one was.</summary>
    private bool Press(params ReadOnlySpan<string> buttons)
    {
        bool isPressed = false;
        foreach (string name in buttons)
        {
            Control? button = game.Stage.FindAll<Control>().FirstOrDefault(control =>
                control.Object.Name == name && control.IsUsable && game.IsWithinReach(control.Object));
            isPressed = button != null;
            if (button != null)
            {
                note(name);
                hands.ClickAt(Hands.MiddleOf(button.Object));
            }
            game.Run(Pause);
        }
        return isPressed;
    }
}
