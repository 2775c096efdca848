namespace Orvane.Game.Home.Crew;

/// <summary>What the player asks of the server for their crew. The twins for the regional league change the league's crew.</summary>
public sealed partial class CharacterManager
{
    public delegate void NewCharacterDelegate(DrawDesign drawDesign, OvMainCharacter? character, string url, string message, bool success);
    public delegate void NewMissionCharacterDelegate(OvMainCharacter? character, string url, string message, bool success);

    /// <summary>Hires somebody by chance.</summary>
    public void DrawNewCharacter(DrawDesign drawDesign, NewCharacterDelegate? del)
    {
        Pending.Note();
        del?.Invoke(drawDesign, null, "", Pending.Failure, false);
    }

    /// <summary>Makes a crew member for nothing; the server allows it only to the accounts that make missions.</summary>
    public void DrawNewMissionCharacter(CharacterDesign design, int level, NewMissionCharacterDelegate? del)
    {
        const string Path = "/CharacterService/CreateMissionCharacter";
        OvMainCharacter? made = null;
        Send(Request.Post(Path).With("characterDesignId", design.CharacterDesignId).With("characterLevel", level).Authorised(), reply =>
        {
            made = reply.Find<OvMainCharacter>();
            if (made != null) AddCharacter(made);
        }, error => del?.Invoke(made, Path, error?.Message ?? $"{nameof(DrawNewMissionCharacter)} Success", error == null));
    }

    /// <summary>Raises a crew member's level.</summary>
    public void UpgradeCharacter(CharacterEntity characterEntity, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Room 0 is the store.</summary>
    public void MoveCharacterToRoom(int characterId, int roomId, Action<OvServerMessage?>? endAction) => Send(Moving(characterId, roomId), null, endAction);

    public void MoveCharacterToRoomByChinaApi(int characterId, int roomId, Action<OvServerMessage?>? endAction) =>
        Send(Moving(characterId, roomId).InLeague(ChinaLeagueManager.Instance.currChinaLeagueGameType), null, endAction, nameof(MoveCharacterToRoom));

    public void DeleteCharacter(int characterId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Merges two crew members into another. The cost is only handed on to the action.</summary>
    public void PrestigeCharacters(int prestigeCost, int characterId1, int characterId2,
        Action<OvServerMessage?, OvMainCharacter?, int>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure), null, prestigeCost);
    }

    public void SpeedUpMerge(int characterId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Strengthens a crew member by a copy of them, which is gone afterwards.</summary>
    public void ConsumeCharacter(int consumedCharacterId, int consumingCharacterId, Action<OvServerMessage?, OvMainCharacter?>? endAction) =>
        Pending.Fail(endAction);

    /// <summary>Makes a crew member a favourite, or no longer.</summary>
    public void SetCharacterFlags(OvCharacter setOvCharacter, Action<OvServerMessage?, OvCharacter?>? endAction) => Pending.Fail(endAction);

    /// <summary>Sets the roles on a crew member's card. A refusal is told to the player here.</summary>
    public void UpdateCharacterTagFlags(int characterId, int tagFlag, Action<bool>? del)
    {
        Pending.Note();
        del?.Invoke(false);
    }

    /// <summary>Recycles a crew member in a room.</summary>
    public void BlendCharacter(int roomId, int characterId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Makes an item of what was recycled in a room.</summary>
    public void RedeemItem(int roomId, int itemDesignId, int quantity, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>The player has seen their new crew.</summary>
    public void MarkCharactersNotNew(Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void WearItem(int characterId, int itemId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void WearItemByChinaApi(int characterId, int itemId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void RemoveItem(int characterId, int itemId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void RemoveItemByChinaApi(int characterId, int itemId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void RemoveAllItems(int characterId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void RemoveAllItemsByChinaApi(int characterId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Takes off what crew members can't wear. Their ids stand with commas between them.</summary>
    public void FixInvalidEquipment(string characterIds, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    private static Request Moving(int characterId, int roomId) =>
        Request.Post("/CharacterService/MoveCharacterToRoom").With("characterId", characterId).With("roomId", roomId).Authorised();
}
