namespace Orvane.Game.Home.Rooms;

/// <summary>All rooms that can be built, and what the player does with the rooms of their ship.</summary>
public sealed partial class RoomManager : DesignManager<RoomManager>
{
    /// <summary>Hears of the pointer on a room that is shown.</summary>
    public delegate void RoomButtonClickDelegate(SceneObject button, PointerMoment type, PointerEvent data);

    public delegate void RearmCompleteDelegate(List<OvMainRoom> returnedRooms, List<OvMainItem> returnedItems);

    /// <summary>Hears of the rooms and items that a rebuild of ammunition has changed.</summary>
    public RearmCompleteDelegate? rearmCompleteDelegate;

    /// <summary>By design, all pictures that its rooms can show, skins included.</summary>
    public Dictionary<int, List<RoomDesignSprite>> roomDesignSpriteDictionary { get; } = [];

    public List<RoomDesign> roomDesignList { get; } = [];
    public List<MissileDesign> missileDesignList { get; } = [];
    public List<CraftDesign> craftDesignList { get; } = [];

    /// <summary>By design; for each the highest ship level first.</summary>
    public List<OvRoomDesignPurchase> roomDesignPurchaseList { get; } = [];

    public List<RoomDesign> GetRoomDesignList() => roomDesignList;
    public List<MissileDesign> GetMissileDesignList() => missileDesignList;
    public Dictionary<int, List<RoomDesignSprite>> GetRoomDesignSpriteDictionary() => roomDesignSpriteDictionary;
    public List<OvRoomDesignPurchase> GetRoomDesignPurchaseList() => roomDesignPurchaseList;

    public RoomDesign? GetRoomDesignById(int id) => roomDesignList.Find(design => design.RoomDesignId == id);
    public MissileDesign? GetMissileDesignById(int id) => missileDesignList.Find(design => design.MissileDesignId == id);

    /// <summary>Of crafts the last one with an id counts.</summary>
    public CraftDesign? GetCraftDesignById(int id) => craftDesignList.FindLast(design => design.CraftDesignId == id);

    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();

    public void LoadRoomDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadRoomDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void LoadMissileDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadMissileDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void LoadRoomDesignSprites(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadRoomDesignSprites(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void LoadCraftDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadCraftDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void LoadRoomDesignPurchases(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadRoomDesignPurchases(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
}
