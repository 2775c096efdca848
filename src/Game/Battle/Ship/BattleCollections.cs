using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Battle.Ship;

/// <summary>What crew who belong together give each other in a battle.</summary>
internal static class BattleCollections
{
    /// <summary>The collections of the three races of captains follow it.</summary>
    private const int FirstRaceCollection = 5;

    public static void Apply(ShipBattleEntity ship)
    {
        Dictionary<int, List<CharacterDesign>> aboard = [];
        int captains = FirstRaceCollection + (ship.OvShip?.OriginalRaceId ?? 0);
        foreach (CharacterEntity member in ship.characterEntities)
        {
            if (member.Character is not { IsAvailable: true, CharacterDesign: { CollectionDesign: { } collection } design }) continue;
            if (!aboard.TryGetValue(collection.CollectionDesignId, out List<CharacterDesign>? group)) aboard[collection.CollectionDesignId] = group = [];
            // A ship has one captain; another face of theirs makes nobody stronger.
            if (!group.Exists(other => other.RootCharacterDesignId == design.RootCharacterDesignId
                || (collection.CollectionDesignId == captains && other.IsCaptain && design.IsCaptain))) group.Add(design);
        }
        foreach (CharacterEntity member in ship.characterEntities)
        {
            if (member.Character is not { CharacterDesign: { } design } record) continue;
            record.collectionBonus.Reset();
            if (member.CurrentRoom != null && design.CollectionDesign is { } collection && aboard.GetValueOrDefault(collection.CollectionDesignId) is { } group
                && group.Count >= collection.MinCombo) record.collectionBonus.InitializeCollection(collection, group.Count);
        }
    }
}
