using Orvane.Game.Adventure;
using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Home.Items;

/// <summary>Using an item. What it brings is part of the game before anybody hears of it, except for other items.</summary>
public sealed partial class ItemManager
{
    /// <summary>
    /// Uses an item, on a room or a crew member if need be (0: on nobody). The first action gets what it brought, the others
    /// the orders that a book has written.
    /// </summary>
    public void UseItem(int itemId, int targetId, Action<Outcome<List<OvResourceGroup>>>? endAction,
        Action<Outcome<List<OvCharacterAction>>>? endCharacterAction = null, Action<Outcome<List<OvRoomAction>>>? endRoomAction = null) =>
        Spend<Use>(Request.Post("/ItemService/ActivateItem3").With("itemId", itemId).With("targetId", targetId)
            .Signed("clientDateTime key"), ended =>
            {
                endAction?.Invoke(new(ended.Value?.Gains, ended.Error));
                endCharacterAction?.Invoke(new(ended.Value?.Told?.CharacterActions ?? [], ended.Error));
                endRoomAction?.Invoke(new(ended.Value?.Told?.RoomActions ?? [], ended.Error));
            }, static reply =>
            {
                OvActivateItem? told = reply.Find<OvActivateItem>();
                ReplyScanner scanner = new();
                List<OvResourceGroup> received = Receive(scanner);
                scanner.On("Character", xml =>
                {
                    OvMainCharacter member = CharacterManager.Instance.ParseCharacter<OvMainCharacter>(xml);
                    CharacterManager.Instance.AddCharacter(member);
                    My.Ship.AddCharacterToShip(member);
                    received.Add(new(CurrencyType.Character, 1) { databaseId = member.CharacterId, resourceId = member.CharacterDesignId });
                }).On("Research", xml => TakeResearch(xml, received))
                    .On("Situation", SituationManager.Instance.ParseSituation)
                    .On("UserSkin", SkinManager.Instance.ParseUserSkin).Scan(reply.Text);
                return new Use(told, ItemGains.Merge(OvResourceGroup.ParseRewardStrings(told?.result), received));
            });

    /// <summary>Fills the boost gauge.</summary>
    public void UseRushBoostGaugeItem(int argument, int quantity, Action<Outcome<List<OvResourceGroup>>>? endAction) =>
        SpeedUp(Request.Get("/WebApi/UserService/RushBoostGaugeByItem").With("argument", argument).With("quantity", quantity), endAction);

    /// <summary>Takes time off the construction of a room.</summary>
    public void UseRoomAccelerationItem(int argument, int itemId, int quantity, Action<Outcome<List<OvResourceGroup>>>? endAction) =>
        SpeedUp(Request.Get("/WebApi/RoomService/SpeedUpRoomConstructionUsingItem").With("argument", argument).With("quantity", quantity)
            .With("itemId", itemId), endAction);

    /// <summary>Takes time off a research.</summary>
    public void UseResearchAccelerationItem(int argument, int itemId, int quantity, Action<Outcome<List<OvResourceGroup>>>? endAction) =>
        SpeedUp(Request.Get("/WebApi/ResearchService/SpeedUpResearchUsingItem").With("argument", argument).With("quantity", quantity)
            .With("itemId", itemId), endAction);

    private void SpeedUp(Request request, Action<Outcome<List<OvResourceGroup>>>? endAction)
    {
        bool isAnswered = false;
        Spend<List<OvResourceGroup>>(request.Signed(),
            ended => endAction?.Invoke(new(ended.Value ?? [], isAnswered ? ended.Error : new("Connection Failure.".Translate()))), reply =>
            {
                isAnswered = true;
                ReplyScanner scanner = new();
                List<OvResourceGroup> received = Receive(scanner);
                scanner.On<OvUsedItem>(used => received.Add(ItemGains.Of(AsMain(used))))
                    .On<OvReturnedItem>(static better => My.Ship.AddItemToShip(AsMain(better)))
                    .On("Research", xml => TakeResearch(xml, received)).Scan(reply.Text);
                return ItemGains.Merge([], received);
            }, "RushBoostGauge");
    }

    /// <summary>What all of these replies can hold.</summary>
    private static List<OvResourceGroup> Receive(ReplyScanner scanner)
    {
        List<OvResourceGroup> received = [];
        scanner.On<OvUser>(My.User.MapAllDataFromUser)
            .On<OvMainItem>(item => received.Add(ItemGains.Of(item))).On<OvMainRoom>(room =>
            {
                My.Ship.AddRoom(room);
                received.Add(new(CurrencyType.Room, 1) { resourceId = room.RoomDesignId });
            });
        return received;
    }

    /// <summary>Only a research that is done makes items better.</summary>
    private static void TakeResearch(string xml, List<OvResourceGroup> received)
    {
        if (ResearchManager.Instance.ParseResearch(xml) is not { } research) return;
        received.Add(new(CurrencyType.Research, 1) { databaseId = research.ResearchId, resourceId = research.ResearchDesignId });
        if (research.ResearchState == ResearchState.Completed) ResearchManager.Instance.UpdateAffectedItems(research, restartIfNew: false);
    }

    private static OvMainItem AsMain(OvItem told)
    {
        OvMainItem item = new();
        item.CopyFrom(told);
        return item;
    }

    private sealed record Use(OvActivateItem? Told, List<OvResourceGroup> Gains);
}
