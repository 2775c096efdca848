/*
 * Answers requests about single crew members: their level, dismissal, marks, roles and gear. Most
 * load a member, test the rules, change the record and save it through the player. Putting on and
 * mending gear start from the member that Aboard finds on the player's ship, as they need the
 * items and their designs, while taking off changes only the ids in the stored record. A level is
 * paid for and counted through player.AtHome, but the member is saved through the player that was
 * passed in.
 */
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The player's crew, one by one.</summary>
internal static class CrewAnswers
{
    [Serves("/CharacterService/UpgradeCharacter", Aboard = "characterId")]
    private static Reply LevelUp(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (!CrewLevels.CanLevelUp(member, player.Ship)) throw new Refusal("This crew member isn't ready for the next level.");
        // The cost is worked out from the member as it stands, so this has to come before the
        // level rises. What Pay returns goes into the reply beside the member.
        OvObject left = player.AtHome.Pay(new(CurrencyType.Gas, CrewGrowth.LevelUpCost(member, player.All<OvResearch>())));
        member.Level++;
        TaskBook.Count(player.AtHome, ObjectiveType.LevelUpCrew);
        return new(player.Save(member), left);
    }

    [Serves("/CharacterService/DeleteCharacter")]
    private static Reply Fire(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (CrewPlaces.RefuseToFire(player.Ship, member) is { } reason) throw new Refusal(reason);
        player.Delete(member);
        // The refund is reckoned from rarity alone, so levels that were paid for add nothing to
        // it.
        player.Receive(CrewGrowth.Refund(member.CharacterDesign!.Rarity), Rest.Lost);
        return new();
    }

    /// <summary>All that players set by it is who their favorites are.</summary>
    [Serves("/CharacterService/SetFlags", Aboard = "characterId")]
    private static Reply SetFavourite(Player player, int characterId, int flags) =>
        new(player.Change<OvMainCharacter>(characterId, member =>
            member.Flags = (member.Flags & ~(int)CharacterFlags.Favourite) | (flags & (int)CharacterFlags.Favourite)));

    [Serves("/WebApi/CharacterService/UpdateTagFlags", Aboard = "argument")]
    private static object Tag(Player player, int argument, int tagFlags)
    {
        if (!RoleTags.CanBeWorn(tagFlags)) throw new Refusal("Nobody can have so many roles.");
        // The new flags replace the old ones as a whole, so a role that is not sent again is gone.
        player.Change<OvMainCharacter>(argument, member => member.TagFlags = tagFlags);
        return new { errorCode = 0 };
    }

    [Serves("/CharacterService/MarkCharactersNotNew", Checksum = "clientDateTime accessToken key")]
    private static Reply MarkSeen(Player player)
    {
        foreach (Player aboard in player.Everywhere)
            foreach (OvMainCharacter member in aboard.All<OvMainCharacter>().Where(static member => member.IsNew))
            {
                member.IsNew = false;
                // Saved through the player whose member it is, which need not be the one who
                // asked.
                aboard.Save(member);
            }
        return new();
    }

    [Serves("/CharacterService/WearItem")]
    [Serves("/WebApi/CharacterService/WearItem", League = true)]
    private static Reply WearItem(Player player, int characterId, int itemId)
    {
        OvCharacter member = Aboard(player, characterId);
        if (player.Ship.GetItemByItemId(itemId) is not { ItemDesign: { IsGear: true } design } item) throw new Refusal(World.Missing);
        // Comparing with true also refuses a member without a design, where the call yields null.
        if (member.CharacterDesign?.CanWear(design.ItemSubType) != true) throw new Refusal("This doesn't fit.");
        // This must come before the count of free pieces. Asking again for something already worn
        // then succeeds without a change, even if no piece is left over.
        if (member.IsWearingItem(itemId)) return new();
        if (item.QuantityAvailable < 1) throw new Refusal("Somebody else wears this.");
        member.EquippedItems = member.GearWith(item);
        player.Save(member);
        return new();
    }

    [Serves("/CharacterService/RemoveItem")]
    [Serves("/WebApi/CharacterService/RemoveItem", League = true)]
    private static Reply TakeOff(Player player, int characterId, int itemId)
    {
        // No item is looked up, so an id can be taken off even if the ship no longer has that
        // item.
        player.Change<OvMainCharacter>(characterId, member => member.EquippedItemIds.Remove(itemId));
        return new();
    }

    [Serves("/CharacterService/UnequipItems")]
    [Serves("/WebApi/CharacterService/UnequipItems", League = true)]
    private static Reply TakeOffAll(Player player, int characterId)
    {
        player.Change<OvMainCharacter>(characterId, static member => member.EquippedItemIds = []);
        return new();
    }

    /// <summary>Leaves them what is there and fits, one thing a place.</summary>
    [Serves("/CharacterService/FixInvalidEquipment")]
    private static Reply FixEquipment(Player player, int[] characterIds)
    {
        // The whole crew is fetched before the loop starts, so one unknown id refuses the request
        // before anybody's gear has changed. An id sent twice is handled once.
        OvCharacter[] crew = [.. characterIds.Distinct().Select(id => Aboard(player, id))];
        foreach (OvCharacter member in crew)
        {
            // Unfit items go first, and with them those without a design, which the grouping by
            // subtype relies on. Of several items with one subtype the first stays: two fitting
            // helmets and an unfit weapon leave the first helmet.
            member.EquippedItems = [.. member.EquippedItems.Where(item =>
                item.ItemDesign is { } design && member.CharacterDesign!.CanWear(design.ItemSubType))
                .DistinctBy(item => item.ItemDesign!.ItemSubType)];
            player.Save(member);
        }
        return new Reply().With("Characters", crew);
    }

    /// <summary>A member as the player's ship has them, with what they wear.</summary>
    private static OvCharacter Aboard(Player player, int characterId) =>
        player.Ship.GetCharacterbyCharacterId(characterId) ?? throw new Refusal(World.Missing);
}
