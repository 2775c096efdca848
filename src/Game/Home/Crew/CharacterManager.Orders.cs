/*
 * Sends the requests that read, add, change, move, copy and delete crew members' orders.
 * OrderRequests builds those that write, and ForThisShip gives each its league path. Their outcome
 * goes to the caller, who then has to change the records. DownloadCharacterActions instead takes
 * the reply in itself, and TakeOrder puts a single order on the member it belongs to.
 */
using Orvane.Game.Ai;
using Orvane.Game.Places;

namespace Orvane.Game.Home.Crew;

/// <summary>Requests that write a crew member's orders. They leave the records to the caller.</summary>
public sealed partial class CharacterManager
{
    private static readonly OrderRequests orders = OrderRequests.OfCrew;

    /// <summary>Gives the player's whole crew their orders.</summary>
    public void DownloadCharacterActions(Action<Outcome>? del, int shipId) =>
        Send(Request.Get("/CharacterService/ListCharacterActionsByShipId").With("shipId", shipId).Authorized(), del, static reply =>
        {
            // Keep goes first, so that the members arrange their orders with the reply taken in.
            reply.Keep();
            foreach (OvCharacter member in My.Ship.Characters) member.ArrangeActions();
        }, "ListCharacterActionsByShipId");

    /// <summary>An order of somebody who isn't aboard is nobody's.</summary>
    public static void TakeOrder(OvCharacterAction order)
    {
        // This local hides the static field of the same name. It is null when nobody aboard has
        // the id or the member has no list.
        List<OvCharacterAction>? orders = My.Ship.Characters.FirstOrDefault(member =>
            member.CharacterId == order.CharacterId)?.CharacterActions;
        // Null is not equal to false, so a missing list adds nothing. If orders 4 and 7 are held,
        // another 7 is dropped and the held one stays, while a 9 goes to the end.
        if (orders?.Exists(held => held.CharacterActionId == order.CharacterActionId) == false) orders.Add(order);
    }

    public void DeleteCharacterAction(int characterActionId, Action<Outcome>? endAction) =>
        Send(orders.Delete(characterActionId).ForThisShip("/WebApi/CharacterService/DeleteCharacterAction"), endAction);

    public void DeleteAllCharacterActions(int characterId, Action<Outcome>? endAction) =>
        Send(orders.Clear(characterId).ForThisShip("/WebApi/CharacterService/DeleteCharacterActions"), endAction);

    /// <summary>Copies the orders of one crew member to another, whose own are gone then, and hands back the copies.</summary>
    public void PasteCharacterActions(int characterId, int toCharacterId, Action<Outcome<List<OvCharacterAction>>>? endAction) =>
        Send(orders.Copy(characterId, toCharacterId)
            .ForThisShip("/WebApi/CharacterService/CopyCharacterActions"), endAction, static reply => reply.All<OvCharacterAction>());

    public void MoveCharacterAction(int characterActionId, int newIndex, Action<Outcome>? endAction) =>
        Send(orders.Move(characterActionId, newIndex).ForThisShip("/WebApi/CharacterService/MoveCharacterAction"), endAction);

    /// <summary>
    /// Hands over the last order in the reply, or null if the reply has none.
    /// </summary>
    public void CreateCharacterAction(int characterId, int characterActionIndex, int actionTypeId, int conditionTypeId,
        Action<Outcome<OvCharacterAction>>? endAction) =>
        Send(orders.Create(characterId, characterActionIndex, actionTypeId, conditionTypeId)
            .ForThisShip("/WebApi/CharacterService/CreateCharacterAction"), endAction,
            static reply => reply.All<OvCharacterAction>().LastOrDefault());

    /// <summary>
    /// Action and condition are sent together, so a caller who changes one passes the other as it
    /// stands.
    /// </summary>
    public void EditCharacterAction(int characterActionId, int actionTypeId, int conditionTypeId, Action<Outcome>? endAction) =>
        Send(orders.Edit(characterActionId, actionTypeId, conditionTypeId)
            .ForThisShip("/WebApi/CharacterService/EditCharacterAction"), endAction);
}
