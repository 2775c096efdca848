/*
 * Releases the pictures of whole groups of designs and fills or empties the sprite tables. Each
 * group is first flattened into a set of sprite ids, so an id that several designs share is
 * released once. The ids of rooms, items and crew come from the SpritesOf overloads, which look up
 * related records at the moment of the call.
 */
namespace Orvane.Game.Engine.Media;

public sealed partial class SpriteManager
{
    public void ClearEngineSpriteData(ShipDesign[] designs) => ClearEngineSpriteDataForSpriteIds([.. designs.SelectMany(ship => (int[])
    [
        ship.DoorFrameLeftSpriteId, ship.DoorFrameRightSpriteId, ship.ExteriorSpriteId, ship.InteriorSpriteId, ship.LiftSpriteId,
        ship.LogoSpriteId, ship.RoomFrameSpriteId, ship.ThrustParticleSpriteId,
    ])]);

    public void ClearEngineSpriteData(RoomDesign[] designs) => ClearEngineSpriteDataForSpriteIds([.. designs.SelectMany(SpritesOf)]);
    public void ClearEngineSpriteData(CharacterDesign[] designs) => ClearEngineSpriteDataForSpriteIds([.. designs.SelectMany(SpritesOf)]);
    public void ClearEngineSpriteData(ItemDesign[] designs) => ClearEngineSpriteDataForSpriteIds([.. designs.SelectMany(SpritesOf)]);

    public void ClearSpriteDictionaryByKey()
    {
        // Releases before clearing, since the designs are reached through this dictionary.
        foreach (SpriteDesign sprite in spriteDictionaryByKey.Values) sprite.ClearEngineSpriteData();
        spriteDictionaryByKey.Clear();
    }

    public void ClearSpriteDictionaryById()
    {
        foreach (SpriteDesign sprite in table.ById.Values) sprite.ClearEngineSpriteData();
        table.Clear();
    }

    public void ParseSprites(string xml) => table.Parse(xml);

    /// <summary>The first design of a key or an id counts.</summary>
    public void ReadFromContainer(SpriteContainer container) => table.Take(container);

    /// <summary>
    /// Hands out the manager's own dictionary, not a copy: a caller's changes count here, and
    /// clearing it empties the caller's view, too.
    /// </summary>
    public Dictionary<string, SpriteDesign> GetSpriteDictionaryByKey() => spriteDictionaryByKey;

    public void ClearEngineSpriteDataForSpriteIds(HashSet<int> spriteIds)
    {
        // Ids without a sprite are skipped.
        foreach (int id in spriteIds) GetSpriteById(id)?.ClearEngineSpriteData();
    }

    private static IEnumerable<int> SpritesOf(RoomDesign room)
    {
        // A room's looks are separate records that point back to it by its design id.
        RoomDesignSprite[] looks = [.. Lookups.Current.ListOf<RoomDesignSprite>().Where(look => look.RoomDesignId == room.RoomDesignId)];
        MissileDesign? missile = Lookups.Current.Find<MissileDesign>(room.MissileDesignId);
        return
        [
            room.ImageSpriteId, room.LogoSpriteId, room.ConstructionSpriteId,
            .. looks.Select(look => look.SpriteId), .. looks.SelectMany(look => FramesOf(look.AnimationId)),
            .. FramesOf(missile?.LaunchAnimationId), .. FramesOf(missile?.AnimationId), .. FramesOf(missile?.HitAnimationId),
        ];
    }

    /// <summary>
    /// An item brings the sprites of its character part and those of the whole crew member it
    /// refers to, if there are any.
    /// </summary>
    private static IEnumerable<int> SpritesOf(ItemDesign item)
    {
        CharacterDesign? held = Lookups.Current.Find<CharacterDesign>(item.CharacterDesignId);
        return
        [
            item.ImageSpriteId, item.LogoSpriteId, .. item.CharacterPart is { } part ? SpritesOf(part) : [],
            .. held == null ? [] : SpritesOf(held),
        ];
    }

    private static int[] SpritesOf(OvCharacterPart part) => [part.ActionSpriteId, part.StandardSpriteId];
    private static IEnumerable<int> SpritesOf(CharacterDesign crew) => [crew.ProfileSpriteId, .. crew.CharacterParts.SelectMany(SpritesOf)];

    /// <summary>
    /// A missing id is looked up as 0; where no animation is found, the list is empty and adds
    /// nothing.
    /// </summary>
    private static List<int> FramesOf(int? animationId) =>
        Lookups.Current.Find<OvAnimation>(animationId ?? 0)?.AnimationSpriteIds ?? [];
}
