using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Home.Crew;

/// <summary>Crew members as the server sends them, and all that the game has met.</summary>
public sealed partial class CharacterManager
{
    private readonly Dictionary<int, OvCharacter> charactersDict = [];

    /// <summary>Reads a crew member and puts their orders in order. Nothing is stored.</summary>
    public T ParseCharacter<T>(string xml) where T : OvCharacter, new() =>
        Pending.Noted(OvObject.Deserialize<T>(xml) ?? throw new WireException("An empty text is no crew member."));

    public List<T> ParseCharacters<T>(string xml) where T : OvCharacter, new() =>
        Pending.Noted(CharacterCollection<T>.LoadFromText(xml).characters);

    /// <summary>Reads the crew of a ship and its items. The last crew member comes first.</summary>
    public void ReadCharacters(OvShip ship, OvsDownloadObjectCompletionHandler<Stack<OvMainCharacter>>? del, OvsWebRequest webRequest,
        string name) => Pending.Fail(del);

    /// <summary>The player's crew; the last one comes first.</summary>
    public void DownloadCharacters(OvsDownloadObjectCompletionHandler<Stack<OvMainCharacter>>? del) => Pending.Fail(del);

    /// <summary>Takes somebody into the player's crew, or a newer record of them.</summary>
    public void AddCharacter(OvMainCharacter character)
    {
        charactersDict[character.CharacterId] = character;
        if (ShipManager.Instance.playerOvShip is { } ship && ship.OvMainCharacters.All(member => member.CharacterId != character.CharacterId))
            ship.OvMainCharacters.Add(character);
    }

    /// <summary>True when the crew member was known. The ship's own list stays as it is.</summary>
    public bool RemoveCharacter(int characterId) => charactersDict.Remove(characterId);

    public void ClearCharacterCollection() => charactersDict.Clear();
    public OvCharacter? GetCharacterByID(int characterID) => charactersDict.GetValueOrDefault(characterID);

    /// <summary>Opponents may be among them: for the player's crew ask their ship.</summary>
    public List<OvCharacter> GetAllCharacters() => [.. charactersDict.Values];
}
