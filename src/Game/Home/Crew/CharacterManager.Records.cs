using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Crew;

/// <summary>Crew members as the server sends them, and all that the game has met.</summary>
public sealed partial class CharacterManager
{
    private readonly Dictionary<int, OvCharacter> charactersDict = [];

    /// <summary>The player's crew, and the items that come with it. The stack begins with the first one.</summary>
    public void DownloadCharacters(Action<Outcome<Stack<OvMainCharacter>>>? del) =>
        Send(Request.Get("/CharacterService/ListAllCharactersOfUser").Authorized().Timed(), del, reply =>
        {
            reply.All<OvMainItem>().ForEach(item => My.Ship.AddItemToShip(item));
            List<OvMainCharacter> crew = reply.All<OvMainCharacter>();
            foreach (OvMainCharacter member in crew)
            {
                member.InitializeCharacter();
                charactersDict[member.CharacterId] = member;
            }
            return new Stack<OvMainCharacter>(Enumerable.Reverse(crew));
        }, "ListAllCharactersOfUser");

    /// <summary>
    /// The record of somebody of whom an answer has just told: figure and gear go by the one that the ship has. Where more is under way,
    /// the ship doesn't know them yet.
    /// </summary>
    public OvMainCharacter Welcome(OvMainCharacter told)
    {
        if (My.ShipIfAny?.OvMainCharacters.FirstOrDefault(member => member.CharacterId == told.CharacterId) is { } held)
        {
            // All else of the record waits while more is asked about them. What the player has asked for is there when they hear of it.
            (held.Level, held.BoostLevel, held.Flags) = (told.Level, told.BoostLevel, told.Flags);
            return held;
        }
        told.InitializeCharacter();
        AddCharacter(told);
        return told;
    }

    /// <summary>Takes somebody into the player's crew, or a newer record of them.</summary>
    public void AddCharacter(OvMainCharacter character)
    {
        charactersDict[character.CharacterId] = character;
        // Whoever is hired in the league waits at home.
        if (My.ShipIfAny is { } ship && ShipManager.IsHere(character.ShipId)
            && ship.OvMainCharacters.All(member => member.CharacterId != character.CharacterId))
        {
            ship.OvMainCharacters.Add(character);
            ship.InitializeItemsForCharacter(character);
        }
    }

    /// <summary>The member no longer belongs to the player's crew. True when it was known.</summary>
    public bool RemoveCharacter(int characterId)
    {
        My.ShipIfAny?.RemoveCharacterToShip(characterId);
        return charactersDict.Remove(characterId);
    }

    public void ClearCharacterCollection() => charactersDict.Clear();
    public OvCharacter? GetCharacterByID(int characterID) => charactersDict.GetValueOrDefault(characterID);

    /// <summary>Opponents may be among them. For the player's crew, ask their ship.</summary>
    public List<OvCharacter> GetAllCharacters() => [.. charactersDict.Values];
}
