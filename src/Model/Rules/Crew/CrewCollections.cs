using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Crew;

namespace Orvane.Model.Rules.Crew;

/// <summary>Who belongs together on one ship.</summary>
public static class CrewCollections
{
    /// <summary>Each race of captains has a collection, one after the other.</summary>
    private const int FirstRaceCollection = 6, Races = 3;

    /// <summary>By collection, each line of its members once, in the order in which they were met.</summary>
    /// <param name="raceId">The race that the ship began with.</param>
    public static Dictionary<int, List<CharacterDesign>> Of(IEnumerable<OvCharacter?> crew, int raceId)
    {
        Dictionary<int, List<CharacterDesign>> found = [];
        int captains = raceId is >= 1 and <= Races ? FirstRaceCollection + raceId - 1 : 0;
        foreach (OvCharacter? member in crew)
        {
            if (member is not { IsAvailable: true, CharacterDesign: { CollectionDesign.CollectionDesignId: int id } design }) continue;
            if (!found.TryGetValue(id, out List<CharacterDesign>? group)) found[id] = group = [];
            // A ship has one captain; another face of theirs makes nobody stronger.
            if (!group.Exists(other =>
                other.RootCharacterDesignId == design.RootCharacterDesignId
                || (id == captains && other.IsCaptain && design.IsCaptain)))
                group.Add(design);
        }
        return found;
    }
}
