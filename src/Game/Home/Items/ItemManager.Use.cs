using System.Runtime.CompilerServices;

namespace Orvane.Game.Home.Items;

/// <summary>Using an item.</summary>
public sealed partial class ItemManager
{
    /// <summary>
    /// Uses an item, on a room or a crew member if need be (0: on nobody). The first action gets what it brought, the others
    /// the orders that a book has written.
    /// </summary>
    public void UseItem(int itemId, int targetId, Action<Outcome<List<OvResourceGroup>>>? endAction,
        Action<Outcome<List<OvCharacterAction>>>? endCharacterAction = null, Action<Outcome<List<OvRoomAction>>>? endRoomAction = null) =>
        Send<Use>(Request.Post("/ItemService/ActivateItem3").With("itemId", itemId).With("targetId", targetId)
            .Signed("clientDateTime key"), ended =>
            {
                endAction?.Invoke(new(ended.Value?.Gains, ended.Error));
                endCharacterAction?.Invoke(new(ended.Value?.Told?.CharacterActions ?? [], ended.Error));
                endRoomAction?.Invoke(new(ended.Value?.Told?.RoomActions ?? [], ended.Error));
            }, static reply =>
            {
                OvActivateItem? told = reply.Find<OvActivateItem>();
                return new Use(told, ItemGains.Merge(OvResourceGroup.ParseRewardStrings(told?.result), ItemGains.Of(reply)));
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

    private void SpeedUp(Request request, Action<Outcome<List<OvResourceGroup>>>? endAction, [CallerMemberName] string name = "") =>
        Send(request.Signed(), endAction, static reply => ItemGains.Merge([], ItemGains.Of(reply)), name);

    private sealed record Use(OvActivateItem? Told, List<OvResourceGroup> Gains);
}
