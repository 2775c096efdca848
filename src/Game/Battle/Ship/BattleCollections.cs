/*
 * Works out afresh, for one ship, which crew get a collection bonus. Apply groups those aboard by
 * collection, then clears each member's bonus and grants it again where the group is large enough.
 */
using Orvane.Game.Entities.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Battle.Ship;

/// <summary>What crew who belong together give each other in a battle.</summary>
internal static class BattleCollections
{
    public static void Apply(ShipBattleEntity ship)
    {
        Dictionary<int, List<CharacterDesign>> aboard = CrewCollections.Of(ship.characterEntities.Select(static member => member.Character),
            ship.OvShip?.OriginalRaceId ?? 0);
        foreach (CharacterEntity member in ship.characterEntities)
        {
            if (member.Character is not { CharacterDesign: { } design } record) continue;
            // Cleared before the checks, so that a member whose group has become too small loses
            // the bonus.
            record.collectionBonus.Reset();
            if (design.CollectionDesign is not { } collection || aboard.GetValueOrDefault(collection.CollectionDesignId) is not { } group
                || group.Count < collection.MinCombo) continue;
            (record as OvBattleCharacter)?.CharacterReport?.isInActiveCollection = true;
            // Somebody outside any room still counts for the group and is reported as active, but
            // gets no bonus.
            if (member.CurrentRoom != null) record.collectionBonus.InitializeCollection(collection, group.Count);
        }
    }
}
