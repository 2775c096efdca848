using System.Runtime.CompilerServices;
using Orvane.Game.Places;
using Orvane.Game.Regional.Novice.Crew;

namespace Orvane.Game.Home.Crew;

/// <summary>
/// What the player asks of the server for their crew. Those who leave by it are out of the crew when the caller hears of it; their
/// figure is the caller's.
/// </summary>
public sealed partial class CharacterManager
{
    /// <summary>Raises a crew member's level.</summary>
    public void UpgradeCharacter(OvCharacter member, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/UpgradeCharacter").With("characterId", member.CharacterId).Authorized(), endAction);

    /// <summary>Room 0 is the store.</summary>
    public void MoveCharacterToRoom(int characterId, int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/MoveCharacterToRoom").With("characterId", characterId).With("roomId", roomId)
            .Authorized().ForThisShip("/WebApi/CharacterService/MoveCharacterToRoom"), endAction);

    public void DeleteCharacter(int characterId, Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/DeleteCharacter").With("characterId", characterId).Authorized(), endAction);

    /// <summary>Merges two crew members into another.</summary>
    public void PrestigeCharacters(int characterId1, int characterId2, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/PrestigeCharacters").With("characterId1", characterId1)
            .With("characterId2", characterId2).Authorized(), endAction);

    public void SpeedUpMerge(int characterId, Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/SpeedUpEgg").With("characterId", characterId)
            .With("clientTime", My.Now).Authorized(), endAction);

    /// <summary>Strengthens a crew member by a copy of them, which is gone afterwards.</summary>
    public void ConsumeCharacter(int consumedCharacterId, int consumingCharacterId, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/ConsumeCharacter").With("consumedCharacterId", consumedCharacterId)
            .With("consumingCharacterId", consumingCharacterId).Authorized(), endAction);

    /// <summary>Makes a crew member a favorite, or no longer.</summary>
    public void SetCharacterFlags(OvCharacter setOvCharacter, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/SetFlags").With("characterId", setOvCharacter.CharacterId)
            .With("flags", setOvCharacter.Flags ^ (int)CharacterFlags.Favourite).Authorized(), endAction);

    /// <summary>Sets the roles on a crew member's card. A refusal is told to the player here.</summary>
    public void UpdateCharacterTagFlags(int characterId, int tagFlag, Action<bool>? del) =>
        Send(Request.Json("/WebApi/CharacterService/UpdateTagFlags").With("argument", characterId).With("TagFlags", tagFlag).Signed(),
            ended =>
            {
                string? fault = ended.Value is { errorCode: 0 } ? null : ended.Value?.errorMessage ?? ended.Message;
                if (fault != null) AlertController.ShowError(fault);
                del?.Invoke(fault == null);
                AlertController.HideWaitPanel();
            }, static reply => OvJsonObject.Create<CharacterUpdateTagFlagResult>(reply.Text), "UpdateCharacterTagFlag");

    /// <summary>Recycles a crew member in a room.</summary>
    public void BlendCharacter(int roomId, int characterId, Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/BlendCharacter").With("roomId", roomId).With("characterId", characterId)
            .Signed("clientDateTime roomId characterId key"), endAction);

    /// <summary>Makes an item of what was recycled in a room.</summary>
    public void RedeemItem(int roomId, int itemDesignId, int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/RedeemItem2").With("roomId", roomId)
            .With("itemDesignId", itemDesignId).With("quantity", quantity)
            .Signed("clientDateTime roomId itemDesignId key"), endAction);

    /// <summary>The player has seen their new crew.</summary>
    public void MarkCharactersNotNew(Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/MarkCharactersNotNew").Signed("clientDateTime accessToken key"), endAction);

    /// <summary>Sends a request that brings a crew member, as the ship knows them from now on.</summary>
    private void SendFor(Request request, Action<Outcome<OvMainCharacter>>? done, [CallerMemberName] string name = "") =>
        Send(request, ended => done?.Invoke(ended.Succeeded ? new(Welcome(ended.Value)) : ended),
            static reply => reply.Find<OvMainCharacter>(), name);
}
