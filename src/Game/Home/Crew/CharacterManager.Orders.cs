using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Home.Crew;

/// <summary>Requests that write a crew member's orders. They leave the records to the caller.</summary>
public sealed partial class CharacterManager
{
    public OvCharacterAction? ParseCharacterAction(string xml) => OvObject.Deserialize<OvCharacterAction>(xml);

    /// <summary>Gives the player's whole crew their orders.</summary>
    public void DownloadCharacterActions(OvsDownloadCompletionHandler? del, int shipId) =>
        Send(Request.Get("/CharacterService/ListCharacterActionsByShipId").With("shipId", shipId).Authorised(), del, reply => reply.Each<OvCharacterAction>(TakeOrder));

    /// <summary>An order of somebody who isn't aboard is nobody's.</summary>
    public static void TakeOrder(OvCharacterAction order)
    {
        List<OvCharacterAction>? orders = ShipManager.Instance.PlayerShip.Characters.FirstOrDefault(member => member.CharacterId == order.CharacterId)?.CharacterActions;
        if (orders?.Exists(held => held.CharacterActionId == order.CharacterActionId) == false) orders.Add(order);
    }

    public void DeleteCharacterAction(int characterActionId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void DeleteCharacterActionByChinaApi(int characterActionId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void DeleteAllCharacterActions(int characterId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void DeleteAllCharacterActionsByChinaApi(int characterId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Copies one crew member's orders to another and hands back the copies.</summary>
    public void PasteCharacterActions(int characterId, int toCharacterId, Action<Outcome<List<OvCharacterAction>>>? endAction) =>
        Pending.Fail(endAction);

    public void PasteCharacterActionsByChinaApi(int characterId, int toCharacterId,
        Action<Outcome<List<OvCharacterAction>>>? endAction) => Pending.Fail(endAction);

    public void MoveCharacterAction(int characterActionId, int newIndex, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void MoveCharacterActionByChinaApi(int characterActionId, int newIndex, Action<Outcome>? endAction) => Pending.Fail(endAction);

    public void CreateCharacterAction(int characterId, int characterActionIndex, int actionTypeId, int conditionTypeId,
        Action<Outcome<OvCharacterAction>>? endAction) => Pending.Fail(endAction);

    public void CreateCharacterActionByChinaApi(int characterId, int characterActionIndex, int actionTypeId, int conditionTypeId,
        Action<Outcome<OvCharacterAction>>? endAction) => Pending.Fail(endAction);

    public void EditCharacterAction(int characterActionId, int actionTypeId, int conditionTypeId, Action<Outcome>? endAction) =>
        Pending.Fail(endAction);

    public void EditCharacterActionByChinaApi(int characterActionId, int actionTypeId, int conditionTypeId,
        Action<Outcome>? endAction) => Pending.Fail(endAction);
}
