/*
 * Gives access to the tables of room, missile, craft, sprite and purchase designs, and reads the
 * player's rooms. Loading, downloading, parsing and taking from a container all go to the table
 * concerned, while the queries search the lists that hold its rows. Room replies take another
 * path: LoadRooms fetches the stored text and gives it to ReadRooms, which scans it and reports
 * through a callback. Questions about what the player owns start from My.ShipIfAny and treat a
 * missing ship as having no rooms or as a no.
 */
using System.Xml;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Rooms;

public sealed partial class RoomManager
{
    /// <summary>Shows a room's inside in a panel. A touch tells more.</summary>
    public void CreateRoomInPanel(SceneObject parent, RoomDesign roomDesign)
    {
        // The card is drawn for the player's ship, so without a main scene or a ship nothing is
        // shown.
        if (MainSceneController.Instance is not { playerShipEntity: { } ship }) return;
        // The null stands where a room would go: the card shows a design, not a room that has been
        // built.
        RoomUIEntity card = ShowCard(parent, roomDesign, null, ship, $"{roomDesign.RoomName}-{roomDesign.RoomDesignId}");
        card.ShowQuantity(1);
        // The image has to catch the pointer so that the button added next gets the touch.
        card.Object!.Get<Image>()!.BlocksPointer = true;
        card.Object.Add<Button>().Click = () => ShowRoomInfoPopupPanel(roomDesign);
    }

    public void ReadFromContainer(MissileDesignContainer container) => missiles.Take(container);
    public void ReadFromContainer(CraftDesignContainer container) => crafts.Take(container);
    public void ReadFromContainer(RoomDesignSpriteContainer container) => sprites.Take(container);

    public void LoadRoomDesigns(Action<Outcome>? handler) => designs.Load(handler);
    public void DownloadRoomDesigns(Action<Outcome>? handler) => designs.Download(handler);
    public void LoadMissileDesigns(Action<Outcome>? handler) => missiles.Load(handler);
    public void DownloadMissileDesigns(Action<Outcome>? handler) => missiles.Download(handler);
    public void LoadRoomDesignSprites(Action<Outcome>? handler) => sprites.Load(handler);
    public void DownloadRoomDesignSprites(Action<Outcome>? handler) => sprites.Download(handler);
    public void LoadCraftDesigns(Action<Outcome>? handler) => crafts.Load(handler);
    public void DownloadCraftDesigns(Action<Outcome>? handler) => crafts.Download(handler);
    public void LoadRoomDesignPurchases(Action<Outcome>? handler) => purchases.Load(handler);
    public void DownloadRoomDesignPurchases(Action<Outcome>? handler) => purchases.Download(handler);

    /// <summary>
    /// No copy is made here, nor in the three getters below, so callers should only read what they
    /// get.
    /// </summary>
    public List<RoomDesign> GetRoomDesignList() => roomDesignList;
    public List<MissileDesign> GetMissileDesignList() => missileDesignList;
    public List<OvRoomDesignPurchase> GetRoomDesignPurchaseList() => roomDesignPurchaseList;
    public Dictionary<int, List<RoomDesignSprite>> GetRoomDesignSpriteDictionary() => roomDesignSpriteDictionary;
    public void ParseRoomDesigns(string xml) => designs.Parse(xml);
    public void ParseRoomDesign(string xml) => designs.ParseRow(xml);
    public void ParseMissileDesigns(string xml) => missiles.Parse(xml);
    public void ParseMissileDesign(string xml) => missiles.ParseRow(xml);
    public void ParseCraftDesigns(string xml) => crafts.Parse(xml);
    public void ParseCraftDesign(string xml) => crafts.ParseRow(xml);
    public void ParseRoomDesignSprites(string xml) => sprites.Parse(xml);
    /// <summary>
    /// Unlike the other parsers for designs, this one stores nothing: it is static and hands the
    /// purchase back to the caller.
    /// </summary>
    public static OvRoomDesignPurchase? ParseRoomDesignPurchase(string xml) => OvObject.Deserialize<OvRoomDesignPurchase>(xml);

    public void ParseRoomDesignSprite(string xml)
    {
        // Listeners are told only when a row came out of the text. Changed must have been set by
        // then, since it is called without a check for null.
        if (sprites.ParseRow(xml) != null) sprites.Changed!();
    }

    /// <summary>
    /// Reads a whole list of rooms and returns it without keeping it in the manager; ParseRoom does
    /// the same for a single one.
    /// </summary>
    public List<T> ParseRooms<T>(string xml) where T : OvRoom, new() => RoomContainer<T>.LoadFromText(xml).rooms;

    /// <summary>Reads the room lists of that element name in a reply. The last room comes first.</summary>
    public void ReadRooms(Action<Outcome<Stack<OvMainRoom>>>? del, OvsWebRequest webRequest, string name)
    {
        // Declared outside the try, so that the rooms read before an error can still be handed
        // over in the catch.
        Stack<OvMainRoom> rooms = [];
        try
        {
            // Each room is pushed as it is read, so rooms 1, 2, 3 come off the stack as 3, 2, 1.
            // If the element occurs more than once, its rooms all end up on the same stack.
            OvServerMessage? refusal = new ReplyScanner()
                .On(name, xml => ParseRooms<OvMainRoom>(xml).ForEach(rooms.Push)).Scan(webRequest.xmlText);
            // A refusal by the server replaces the rooms altogether, even if some were read before
            // it.
            del?.Invoke(refusal == null ? new Outcome<Stack<OvMainRoom>>(rooms) : refusal);
        }
        catch (Exception error) when (error is XmlException or WireException)
        {
            GameRun.Current.Log.Error(error);
            // Broken text still gives an answer: the rooms read so far together with a translated
            // error, so the caller has to look at the error before trusting the list to be
            // complete.
            del?.Invoke(new(rooms, new("XML Parse Error".Translate())));
        }
    }

    /// <summary>Reads the player's rooms as the last download has left them on this computer.</summary>
    public void LoadRooms(Action<Outcome<Stack<OvMainRoom>>>? del) =>
        LoadXML("Rooms", file => ReadRooms(del, file ?? new() { xmlText = "" }, "Rooms"));

    public OvRoomAction? ParseRoomAction(string xml) => OvObject.Deserialize<OvRoomAction>(xml);

    /// <summary>None, not an empty list, when no design is of that type.</summary>
    public List<RoomDesign>? GetRoomDesignByType(int roomDesignType) =>
        roomDesignList.FindAll(design => (int)design.RoomType == roomDesignType) is { Count: > 0 } found ? found : null;

    /// <summary>
    /// A design without a craft counts as 0, and the appended 0 keeps Max from throwing when the
    /// line has no designs. The result is therefore never below 0.
    /// </summary>
    public int GetHighestCraftHPByRootRoomDesignId(int rootRoomDesignId) =>
        LineOf(rootRoomDesignId).Select(design => design.CraftDesign?.Hp ?? 0).Append(0).Max();

    /// <summary>The player's rooms of a kind, from a level on.</summary>
    public List<OvRoom> GetNumberOfRoomPlayerHaveWith(int roomType, int manufactureType, int levelChecked) =>
        [.. (My.ShipIfAny?.Rooms ?? []).Where(room =>
            room.RoomDesign is { } design && (int)design.RoomType == roomType && (int)design.ManufactureType == manufactureType
            && design.Level >= levelChecked)];

    /// <summary>The level that all of the player's rooms of a kind have reached; 0 without one.</summary>
    public int GetCurrentMaximumLevelOfRoomWith(int roomType, int manufactureType) =>
        GetNumberOfRoomPlayerHaveWith(roomType, manufactureType, 0).Select(room => room.Level).DefaultIfEmpty().Min();

    /// <summary>Pictures that need an item of that design to be shown.</summary>
    public List<RoomDesignSprite> GetRoomDesignSpritesWithItemDesignId(int itemDesignId) =>
        sprites.Rows.FindAll(sprite => sprite.SkinKey == 0
            && ExpressionHelper.CheckStringIfContainsParameter(sprite.RequirementString, "item:", CurrencyType.Item, itemDesignId));
    public T? ParseRoom<T>(string xml) where T : OvRoom, new() => OvObject.Deserialize<T>(xml);

    public void ShowRoomInfoPopupPanel(RoomDesign roomDesign) => RoomInfoPopupPanel.Open(roomDesign);

    /// <summary>The player's ship has fewer rooms of that line than the maximum.</summary>
    public bool CanPurchaseRoom(int roomDesignId, int maxQuantity) =>
        GetRoomDesignById(roomDesignId) is { } design && My.ShipIfAny is { } ship && PurchaseLimits.AllowRoom(ship, design, maxQuantity);

    /// <summary>
    /// Finds only the direct upgrades, one step on. A design can have several, and the list is
    /// empty when it has none.
    /// </summary>
    public List<RoomDesign> GetNextLevelRoomDesigns(int roomDesignID) =>
        roomDesignList.FindAll(design => design.UpgradeFromRoomDesignId == roomDesignID);

    /// <summary>
    /// Compares with the designs that share the root: in a line with levels 1 to 3, level 2 gives
    /// false and level 3 true. A root without designs gives true, as nothing is higher.
    /// </summary>
    public bool IsRoomDesignMaxLevel(RoomDesign roomDesign) =>
        !LineOf(roomDesign.RootRoomDesignId).Any(design => design.Level > roomDesign.Level);

    /// <summary>
    /// Only sends the wish and passes the outcome on; the skin of the room in memory is not changed
    /// here.
    /// </summary>
    public void SetRoomSkin(int roomId, int skinKey, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SetRoomSkin").With("roomId", roomId).With("skinKey", skinKey).Authorized(), endAction);

    public void ReadFromContainer(RoomDesignsContainer container) => designs.Take(container);
    public void ReadFromContainer(RoomDesignPurchaseContainer container) => purchases.Take(container);
}
