/*
 * Finds the rooms with an exterior, and releases the sprites of the designs in use aboard: the
 * hull, the items in modules and on the crew, the crew itself and the rooms. Each group is cleared
 * in a call of its own.
 */
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Ship.Figures;

public partial class ShipFigure
{
    public List<RoomEntity> RoomsWithExterior => Ship.roomEntities.FindAll(room => room.Figure?.exterior.Exists() == true);

    /// <summary>Lets the pictures of the ship's designs go.</summary>
    public void ClearEngineSpriteData()
    {
        SpriteManager sprites = SpriteManager.Instance;
        if (Record?.ShipDesign is { } hull) sprites.ClearEngineSpriteData([hull]);
        sprites.ClearEngineSpriteData(Distinct(Ship.roomEntities.SelectMany(room => room.modules).Select(module => module.Item?.ItemDesign)
            .Concat(Ship.characterEntities.SelectMany(member => member.Character?.EquippedItems ?? []).Select(item => item.ItemDesign))));
        sprites.ClearEngineSpriteData(Distinct(Ship.characterEntities.Select(member => member.Character?.CharacterDesign)));
        sprites.ClearEngineSpriteData(Distinct(Ship.roomEntities.Select(room => room.RoomDesign)));
    }

    /// <summary>
    /// OfType drops the nulls left by empty modules or missing characters, and Distinct keeps a
    /// design shared by several rooms or crew from being cleared repeatedly.
    /// </summary>
    private static T[] Distinct<T>(IEnumerable<T?> designs) where T : class => [.. designs.OfType<T>().Distinct()];

    /// <summary>The skin is drawn with a rainbow of its own.</summary>
    public bool UberSkinMaterial => instanceUberMaterial != null;
}
