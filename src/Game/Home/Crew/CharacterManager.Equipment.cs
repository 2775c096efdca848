using Orvane.Game.Places;

namespace Orvane.Game.Home.Crew;

/// <summary>What crew members put on and take off. Whoever asks for it then changes their records.</summary>
public sealed partial class CharacterManager
{
    public void WearItem(int characterId, int itemId, Action<Outcome>? endAction) =>
        Send(Dressing("/CharacterService/WearItem", "/WebApi/CharacterService/WearItem", characterId, itemId), endAction);

    public void RemoveItem(int characterId, int itemId, Action<Outcome>? endAction) =>
        Send(Dressing("/CharacterService/RemoveItem", "/WebApi/CharacterService/RemoveItem", characterId, itemId), endAction);

    public void RemoveAllItems(int characterId, Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/UnequipItems").With("characterId", characterId)
            .Authorized().ForThisShip("/WebApi/CharacterService/UnequipItems"), endAction);

    /// <summary>Takes off what crew members can't wear. Their ids stand with commas between them.</summary>
    public void FixInvalidEquipment(string characterIds, Action<Outcome>? endAction) =>
        Send(Request.Post("/CharacterService/FixInvalidEquipment").With("characterIds", characterIds).Authorized(), endAction);

    private static Request Dressing(string path, string inLeague, int characterId, int itemId) =>
        Request.Post(path).With("characterId", characterId).With("itemId", itemId).Authorized().ForThisShip(inLeague);
}
