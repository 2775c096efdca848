namespace Orvane.Game.Home.Crew;

/// <summary>Ways to somebody new.</summary>
public sealed partial class CharacterManager
{
    public delegate void NewCharacterDelegate(DrawDesign drawDesign, OvMainCharacter? character, string url, string message, bool success);
    public delegate void NewMissionCharacterDelegate(OvMainCharacter? character, string url, string message, bool success);

    /// <summary>Hires somebody by chance. The caller has taken the price.</summary>
    public void DrawNewCharacter(DrawDesign drawDesign, NewCharacterDelegate? del)
    {
        const string Path = "/CharacterService/Draw";
        AskForMember(Request.Post(Path).With("drawDesignId", drawDesign.DrawDesignId).Signed("clientDateTime drawDesignId key"), (error, member) =>
        {
            if (member != null) AddCharacter(member);
            del?.Invoke(drawDesign, member, Path, error?.Message ?? $"{nameof(DrawNewCharacter)} Success", error == null);
        }, TakeDrawn);
    }

    /// <summary>Makes a crew member for nothing; the server allows it only to the accounts that make missions.</summary>
    public void DrawNewMissionCharacter(CharacterDesign design, int level, NewMissionCharacterDelegate? del)
    {
        const string Path = "/CharacterService/CreateMissionCharacter";
        AskForMember(Request.Post(Path).With("characterDesignId", design.CharacterDesignId).With("characterLevel", level).Authorised(), (error, member) =>
        {
            if (member != null) AddCharacter(member);
            del?.Invoke(member, Path, error?.Message ?? $"{nameof(DrawNewMissionCharacter)} Success", error == null);
        }, TakeItems);
    }

    private static void TakeDrawn(Reply reply)
    {
        OvUser user = UserManager.Instance.user;
        TakeItems(reply);
        reply.Each<OvUser>(told =>
        {
            (user.ServerDrawsUsedToday, user.UpdateDate) = (told.ServerDrawsUsedToday, told.UpdateDate);
            (user.UnlockedCharacterDesignIds, user.DrawsString) = (told.UnlockedCharacterDesignIds, told.DrawsString);
        });
    }

    private static void TakeItems(Reply reply) => reply.Each<OvMainItem>(static told =>
    {
        OvMainShip ship = ShipManager.Instance.PlayerShip;
        if (ship.ItemsBelongingToShip.Find(item => item.ItemId == told.ItemId) is { } held)
        {
            held.Quantity = told.Quantity;
            return;
        }
        told.ShipId = ship.ShipId;
        ship.AddItemToShip(told);
    });
}
