using System.Globalization;
using Orvane.Game.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Requirements;

namespace Orvane.Game.Store.Shop;

/// <summary>What the shop lists: new rooms of a kind, or what a room can become.</summary>
public sealed partial class RoomShopMenuPanel
{
    private const int LevelForOutlook = 3;

    private static readonly string[] titles = ["Weapons", "Defense", "Support", "Resources"];

    /// <summary>What was chosen from the list, or why nothing was.</summary>
    public SceneObject chosenPanel = null!, nothingText = null!;

    /// <summary>By the index of their entries.</summary>
    private List<OvRoomDesignPurchase> offers = [];

    /// <summary>In the order of the list.</summary>
    private readonly List<(SceneObject Entry, RoomDesign Design)> shopRoomSelections = [];

    /// <summary>The room of the player that the list is for, and its skin; none when they build a new one.</summary>
    private (OvRoom? Room, Skin? Skin) listedFor;

    /// <summary>Lists the rooms of a <see cref="CategoryType"/> that the player may build, then those of higher ship levels.</summary>
    public void UpdateRoomsList(int category)
    {
        StartList(titles.ElementAtOrDefault(category));
        HashSet<int> shown = [];
        List<OvRoomDesignPurchase> available = FindOffers(category, shown, isReached: true), later = FindOffers(category, shown, isReached: false);
        offers = [.. available, .. later];
        AddOffers("Available", available, 0, isReached: true);
        if (ShipLevel >= LevelForOutlook && FeatureManager.showAllShopRooms) AddOffers("Unavailable", later, available.Count, isReached: false);
        SelectFirst();
    }

    /// <summary>Lists all rooms of that kind, whatever they ask for.</summary>
    public void UpdateDeveloperRoomsList(int roomCategory)
    {
        StartList(titles.ElementAtOrDefault(roomCategory));
        HashSet<int> shown = [];
        List<RoomDesign> designs = RoomManager.Instance.roomDesignList;
        for (int i = 0; i < designs.Count; i++)
            if (designs[i].Level <= 1 && designs[i].CheckPurchaseCategory((CategoryType)roomCategory) && shown.Add(designs[i].RoomDesignId)) AddEntry(designs[i], i);
        SelectFirst();
    }

    /// <summary>Lists what a room can be upgraded to, and what it can be exchanged for.</summary>
    public void UpdateUpgradeList(OvRoom roomUpgradingFrom)
    {
        StartList("Upgrade");
        if (roomUpgradingFrom.RoomDesign is not { } current) return;
        listedFor = (roomUpgradingFrom, MainSceneUIManager.selectedRoom?.Room?.CurrentSkin);
        int highestLevel = UserManager.Instance.user.UserType == UserType.Mission ? ShipManager.Instance.HighestLevelForShipDesigns : ShipLevel;
        ILookup<bool, RoomDesign> goals = RoomManager.Instance.roomDesignList
            .Where(design => design != current && design.MinShipLevel <= highestLevel && (IsUpgrade(design, current) || IsSwitch(design, current))
                && (design.RequirementsMet || design.HasFlag(RoomFlags.DisplayWhenMissingRequirements)))
            .OrderByDescending(static design => design.Level).ToLookup(design => design.Level > current.Level);
        if (goals[true].Any()) AddHeading("Upgrade");
        foreach (RoomDesign design in goals[true])
        {
            SceneObject entry = AddEntry(design, shopRoomSelections.Count, listedFor.Skin);
            if (!IsGuidedTo(design)) continue;
            if (shopRoomSelections.Count > 1) Guide(entry);
            // The first one is chosen anyway.
            else GuideController.Instance.ToggleGuideEvent(GuideEvent.ShopItemClicked, forceToggle: false);
        }
        if (goals[false].Any()) AddHeading("Switch");
        foreach (RoomDesign design in goals[false]) AddEntry(design, shopRoomSelections.Count);
        SelectFirst();
    }

    internal static bool IsUpgrade(RoomDesign design, RoomDesign from) => design.UpgradeFromRoomDesignId == from.RoomDesignId && !design.HasFlag(RoomFlags.DontAllowUpgrade);

    internal static bool IsSwitch(RoomDesign design, RoomDesign from) =>
        design.RootRoomDesignId == from.RootRoomDesignId && design.Level == from.Level && design.HasFlag(RoomFlags.AllowDesignSwitch);

    /// <summary>The first row of a design that fits stands for it.</summary>
    private static List<OvRoomDesignPurchase> FindOffers(int category, HashSet<int> shown, bool isReached) => RoomManager.Instance.roomDesignPurchaseList.FindAll(row =>
        row.RoomDesign?.CheckPurchaseCategory((CategoryType)category) == true && !shown.Contains(row.RoomDesignId) && row.Level <= ShipLevel == isReached
        && PurchaseLimits.IsFor(row, UserManager.Instance.user.UserType) && ExpressionHelper.EvaluateForPlayer(row.RequirementString) && shown.Add(row.RoomDesignId));

    private void StartList(string? title)
    {
        if (title != null) titleText!.Value = title.Translate();
        listedFor = default;
        shopRoomSelections.Clear();
        SharedManager.Instance.DestroyAllChildObjects(roomsSubMenuRoomList);
    }

    private void AddOffers(string heading, List<OvRoomDesignPurchase> rows, int firstIndex, bool isReached)
    {
        if (rows.Count > 0) AddHeading(heading);
        for (int i = 0; i < rows.Count; i++)
        {
            RoomDesign design = rows[i].RoomDesign!;
            SceneObject entry = AddEntry(design, firstIndex + i);
            entry.Get<Button>()!.Interactable = isReached;
            shopButtonTextTemplate.Create(entry).GetBelow<Text>()!.Value =
                string.Create(CultureInfo.InvariantCulture, $"{Ship.GetTotalRoomsWithRootRoomDesignId(design.RoomDesignId)}/{rows[i].TotalQuantity}");
            if (IsGuidedTo(design)) Guide(entry);
        }
    }

    private void AddHeading(string key) => listTextTemplate.Create(roomsSubMenuRoomList).GetBelow<Text>()!.Value = key.Translate();

    /// <summary>An entry looks like the room itself. What can't be bought yet can be looked at all the same.</summary>
    private SceneObject AddEntry(RoomDesign design, int index, Skin? skin = null)
    {
        RoomTemplate view = RoomManager.Instance.CreateRoomTemplate(design, Ship, ghostRoom: false, skin, isUI: true);
        SceneObject entry = view.container;
        entry.MoveTo(roomsSubMenuRoomList);
        view.UnassignMaterials();
        view.LiftName();
        entry.Add<MultiGraphicButton>().Show(SpriteManager.GetSpriteByKey("blankPixel"));
        ButtonData data = entry.Add<ButtonData>();
        data.category = (int)design.CategoryType;
        data.index = index;
        SharedManager.Instance.SetEventTrigger(entry, PointerMoment.Click, _ => Select(entry, design));
        shopRoomSelections.Add((entry, design));
        return entry;
    }

    private void SelectFirst()
    {
        bool isEmpty = shopRoomSelections.Count == 0;
        nothingText.Active = isEmpty;
        roomsSubMenuBuyButton.Object.Active = !isEmpty;
        chosenPanel.Active = !isEmpty;
        if (shopRoomSelections is [var (entry, design), ..]) Select(entry, design);
    }

    private void Select(SceneObject entry, RoomDesign design) => SelectRoomItem(entry, design, listedFor.Room, false, listedFor.Skin);

    private static bool IsGuidedTo(RoomDesign design) =>
        GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? guide) && guide.GuideType == GuideType.BuyRoom && guide.GuideArgument == design.RoomDesignId;

    private static void Guide(SceneObject entry) => entry.GetOrAdd<GuideObject>().GuideEvent = GuideEvent.ShopItemClicked;
}
