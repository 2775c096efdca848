namespace Orvane.Game.Home.Rooms;

/// <summary>All rooms that can be built, and what the player does with the rooms of their ship.</summary>
public sealed partial class RoomManager : DesignManager<RoomManager>
{
    /// <summary>Hears of the pointer on a room that is shown.</summary>
    public delegate void RoomButtonClickDelegate(SceneObject button, PointerMoment type, PointerEvent data);

    private readonly DesignTable<RoomDesign> designs;
    private readonly DesignTable<MissileDesign> missiles;
    private readonly DesignTable<CraftDesign> crafts;
    private readonly DesignTable<RoomDesignSprite> sprites;
    private readonly DesignTable<OvRoomDesignPurchase> purchases;

    public RoomManager()
    {
        designs = Table("RoomDesigns", RoomDesignsContainer.LoadFromText, all => all.RoomDesignsContainer, design => design.RoomDesignId);
        missiles = Table("MissileDesigns", MissileDesignContainer.LoadFromText, all => all.MissileDesignContainer,
            design => design.MissileDesignId);
        crafts = Table("CraftDesigns", CraftDesignContainer.LoadFromText, all => all.CraftDesignContainer, design => design.CraftDesignId);
        sprites = Table("RoomDesignSprites", RoomDesignSpriteContainer.LoadFromText, all => all.RoomDesignSpriteContainer,
            sprite => sprite.RoomDesignSpriteId);
        purchases = Table("RoomDesignPurchases", RoomDesignPurchaseContainer.LoadFromText, all => all.RoomDesignPurchaseContainer,
            row => row.RoomDesignPurchaseId);
        crafts.LastCounts = true;
        sprites.Changed = () =>
            roomDesignSpriteDictionary = sprites.Rows.GroupBy(sprite => sprite.RoomDesignId)
                .ToDictionary(group => group.Key, group => group.ToList());
        purchases.Changed = SortRoomDesignPurchasesById;
    }

    /// <summary>All pictures that the rooms of a design can show, skins included.</summary>
    public Dictionary<int, List<RoomDesignSprite>> roomDesignSpriteDictionary { get; private set; } = [];

    public List<RoomDesign> roomDesignList => designs.Rows;
    public List<MissileDesign> missileDesignList => missiles.Rows;
    public List<CraftDesign> craftDesignList => crafts.Rows;

    /// <summary>The rows of the shop: sorted by the room's design, and for each of these the highest ship level first.</summary>
    public List<OvRoomDesignPurchase> roomDesignPurchaseList => purchases.Rows;

    public RoomDesign? GetRoomDesignById(int id) => designs.Find(id);
    public MissileDesign? GetMissileDesignById(int id) => missiles.Find(id);

    /// <summary>When several crafts have the same id, the last one counts.</summary>
    public CraftDesign? GetCraftDesignById(int id) => crafts.Find(id);

    /// <summary>Rows of one level keep the order of the table: of those that a ship can use, the first counts.</summary>
    public void SortRoomDesignPurchasesById()
    {
        OvRoomDesignPurchase[] sorted = [.. purchases.Rows.OrderBy(row => row.RoomDesignId).ThenByDescending(row => row.Level)];
        purchases.Rows.Clear();
        purchases.Rows.AddRange(sorted);
    }
}
