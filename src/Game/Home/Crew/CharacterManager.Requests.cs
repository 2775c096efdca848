using System.Runtime.CompilerServices;

namespace Orvane.Game.Home.Crew;

/// <summary>
/// What the player asks of the server for their crew. Who is gone or has moved by it, the caller takes away. The twins for the
/// regional league change the league's crew.
/// </summary>
public sealed partial class CharacterManager
{
    private static ChinaLeagueGameType League => ChinaLeagueManager.Instance.currChinaLeagueGameType;

    /// <summary>Raises a crew member's level.</summary>
    public void UpgradeCharacter(CharacterEntity characterEntity, Action<OvServerMessage?>? endAction) =>
        AskForMember(Request.Post("/CharacterService/UpgradeCharacter").With("characterId", characterEntity.Character?.CharacterId).Authorised(), (error, member) =>
        {
            if (member != null) UpdateCharacter(characterEntity, member);
            endAction?.Invoke(error);
        });

    /// <summary>Room 0 is the store.</summary>
    public void MoveCharacterToRoom(int characterId, int roomId, Action<OvServerMessage?>? endAction) => Send(Moving(characterId, roomId), null, endAction);

    public void MoveCharacterToRoomByChinaApi(int characterId, int roomId, Action<OvServerMessage?>? endAction) =>
        Send(Moving(characterId, roomId).InLeague(League), null, endAction, nameof(MoveCharacterToRoom));

    public void DeleteCharacter(int characterId, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/CharacterService/DeleteCharacter").With("characterId", characterId).Authorised(), null, endAction);

    /// <summary>Merges two crew members into another. The cost is only handed on to the action.</summary>
    public void PrestigeCharacters(int prestigeCost, int characterId1, int characterId2, Action<OvServerMessage?, OvMainCharacter?, int>? endAction) =>
        AskForMember(Request.Post("/CharacterService/PrestigeCharacters").With("characterId1", characterId1).With("characterId2", characterId2).Authorised(), (error, member) =>
        {
            if (member != null) AddCharacter(member);
            endAction?.Invoke(error, member, prestigeCost);
        });

    public void SpeedUpMerge(int characterId, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/CharacterService/SpeedUpEgg").With("characterId", characterId).With("clientTime", SharedManager.Instance.CurrentTime()).Authorised(),
            TakeAchievements, endAction);

    /// <summary>Strengthens a crew member by a copy of them, which is gone afterwards.</summary>
    public void ConsumeCharacter(int consumedCharacterId, int consumingCharacterId, Action<OvServerMessage?, OvMainCharacter?>? endAction) =>
        AskForMember(Request.Post("/CharacterService/ConsumeCharacter").With("consumedCharacterId", consumedCharacterId)
            .With("consumingCharacterId", consumingCharacterId).Authorised(), (error, member) =>
        {
            if (member != null) ShipManager.Instance.PlayerShip.AddCharacterToShip(member);
            endAction?.Invoke(error, member);
        });

    /// <summary>Makes a crew member a favourite, or no longer. Their record stays as it is.</summary>
    public void SetCharacterFlags(OvCharacter setOvCharacter, Action<OvServerMessage?, OvCharacter?>? endAction) =>
        AskForMember(Request.Post("/CharacterService/SetFlags").With("characterId", setOvCharacter.CharacterId)
            .With("flags", setOvCharacter.Flags ^ (int)CharacterFlags.Favourite).Authorised(), (error, member) => endAction?.Invoke(error, member));

    /// <summary>Sets the roles on a crew member's card. A refusal is told to the player here.</summary>
    public void UpdateCharacterTagFlags(int characterId, int tagFlag, Action<bool>? del) =>
        Ask(Request.Json("/WebApi/CharacterService/UpdateTagFlags").With("argument", characterId).With("TagFlags", tagFlag).Signed(), null, (reply, error) =>
        {
            CharacterUpdateTagFlagResult? result = reply == null ? null : OvJsonObject.Create<CharacterUpdateTagFlagResult>(reply.Text);
            string? fault = result is { errorCode: 0 } ? null : error?.Message ?? result?.errorMessage ?? ParseFault.Translate();
            if (fault != null) AlertController.ShowAlert("Oops".Translate(), fault, true);
            del?.Invoke(fault == null);
            AlertController.HideWaitPanel();
        });

    /// <summary>Recycles a crew member in a room.</summary>
    public void BlendCharacter(int roomId, int characterId, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/CharacterService/BlendCharacter").With("roomId", roomId).With("characterId", characterId).Signed("clientDateTime roomId characterId key"),
            TakeBlended, endAction);

    /// <summary>Makes an item of what was recycled in a room.</summary>
    public void RedeemItem(int roomId, int itemDesignId, int quantity, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/CharacterService/RedeemItem2").With("roomId", roomId).With("itemDesignId", itemDesignId).With("quantity", quantity)
            .Signed("clientDateTime roomId itemDesignId key"), TakeBlended, endAction);

    /// <summary>The player has seen their new crew.</summary>
    public void MarkCharactersNotNew(Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/CharacterService/MarkCharactersNotNew").Signed("clientDateTime accessToken key"), null, endAction);

    private static Request Moving(int characterId, int roomId) =>
        Request.Post("/CharacterService/MoveCharacterToRoom").With("characterId", characterId).With("roomId", roomId).Authorised();

    private static void TakeAchievements(Reply reply) => reply.Each("Achievements", AchievementManager.Instance.ParseAchievements);

    private static void TakeBlended(Reply reply)
    {
        if (reply.Find<OvMainRoom>() is not { } told) return;
        OvMainRoom room = ShipManager.Instance.PlayerShip.OvMainRooms.First(room => room.RoomId == told.RoomId);
        (room.CapacityUsed, room.BlendedCrews) = (told.CapacityUsed, told.BlendedCrews);
    }

    /// <summary>For requests that hand back a crew member. There is one exactly when there is no error.</summary>
    private void AskForMember(Request request, Action<OvServerMessage?, OvMainCharacter?> done, Action<Reply>? apply = null, [CallerMemberName] string name = "")
    {
        OvMainCharacter? member = null;
        Ask(request, reply =>
        {
            reply.Each("Character", xml => member = ParseCharacter<OvMainCharacter>(xml));
            TakeAchievements(reply);
            apply?.Invoke(reply);
        }, (_, error) =>
        {
            if (error == null && member == null) error = new(ParseFault.Translate());
            done(error, error == null ? member : null);
        }, name);
    }
}
