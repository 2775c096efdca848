using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Crew;

/// <summary>Ways to somebody new.</summary>
public sealed partial class CharacterManager
{
    /// <summary>Hires somebody by chance. The caller has taken the price.</summary>
    public void DrawNewCharacter(DrawDesign drawDesign, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/Draw").With("drawDesignId", drawDesign.DrawDesignId)
            .Signed("clientDateTime drawDesignId key"), endAction, AddCharacter, TakeDrawn);

    /// <summary>Makes a crew member for nothing; the server allows it only to the accounts that make missions.</summary>
    public void DrawNewMissionCharacter(CharacterDesign design, int level, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/CreateMissionCharacter").With("characterDesignId", design.CharacterDesignId)
            .With("characterLevel", level).Authorised(), endAction, AddCharacter, TakeItems);

    private static void TakeDrawn(Reply reply)
    {
        OvUser user = My.User;
        TakeItems(reply);
        reply.Each<OvUser>(told =>
        {
            user.ServerDrawsUsedToday = told.ServerDrawsUsedToday;
            user.TakeUpdateDate(told);
            user.UnlockedCharacterDesignIds = told.UnlockedCharacterDesignIds;
            user.DrawsString = told.DrawsString;
            user.HeroBonusChance = told.HeroBonusChance;
        });
    }

    private static void TakeItems(Reply reply) => reply.Each<OvMainItem>(static told =>
    {
        OvMainShip ship = My.Ship;
        if (ship.ItemsBelongingToShip.Find(item => item.ItemId == told.ItemId) is { } held)
        {
            held.Quantity = told.Quantity;
            return;
        }
        // In the league, what was paid with lies in the stores at home.
        if (ShipManager.IsHere(told.ShipId)) told.ShipId = ship.ShipId;
        ship.AddItemToShip(told);
    });
}
