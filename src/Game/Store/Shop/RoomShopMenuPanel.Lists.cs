using Orvane.Game.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop;

/// <summary>What the shop lists: new rooms of a kind, or what a room can become.</summary>
public sealed partial class RoomShopMenuPanel
{
    private const int LevelForOutlook = 3;

    private static readonly string[] titles = ["Weapons", "Defense", "Support", "Resources"];

    /// <summary>What was chosen from the list, or why nothing was.</summary>
    public SceneObject chosenPanel = null!, nothingText = null!;

    /// <summary>Lists the rooms of a <see cref="CategoryType"/> that the player may build, then those of higher ship levels.</summary>
    public void UpdateRoomsList(int category)
    {
        HashSet<int> shown = [];
        List<ShopRoom> available = FindOffers(category, shown, isReached: true);
        List<ShopRoom> later = FindOffers(category, shown, isReached: false);
        if (My.ShipLevel < LevelForOutlook || !FeatureManager.showAllShopRooms) later = [];
        List(titles.ElementAtOrDefault(category), new("Available".Translate(), available), new("Unavailable".Translate(), later));
    }

    /// <summary>Lists all rooms of that kind, whatever they ask for.</summary>
    public void UpdateDeveloperRoomsList(int roomCategory) =>
        List(titles.ElementAtOrDefault(roomCategory), new ListPart<ShopRoom>("Available".Translate(),
            [.. RoomManager.Instance.roomDesignList.Where(design =>
                design.Level <= 1 && design.CheckPurchaseCategory((CategoryType)roomCategory))
                .Select(static design => new ShopRoom(design))]));

    /// <summary>Lists what a room can be upgraded to, and what it can be exchanged for.</summary>
    public void UpdateUpgradeList(OvRoom roomUpgradingFrom)
    {
        if (roomUpgradingFrom.RoomDesign is not { } current) return;
        ILookup<bool, RoomDesign> goals = RoomManager.Instance.roomDesignList
            .Where(design => (RoomWorks.IsUpgrade(current, design) || RoomWorks.IsSwitch(current, design))
                && RoomWorks.IsReached(design, My.Ship)
                && (design.RequirementsMet || design.HasFlag(RoomFlags.DisplayWhenMissingRequirements)))
            .OrderByDescending(static design => design.Level).ToLookup(design => design.Level > current.Level);
        // The first one is chosen anyway.
        if (goals[true].FirstOrDefault() is { } first && IsGuidedTo(first))
            GuideController.Instance.ToggleGuideEvent(GuideEvent.ShopItemClicked, forceToggle: false);
        List("Upgrade", new("Upgrade".Translate(), [.. goals[true].Select((goal, place) =>
                new ShopRoom(goal)
                    { From = roomUpgradingFrom, Skin = roomUpgradingFrom.CurrentSkin, IsGuidedTo = place > 0 && IsGuidedTo(goal) })]),
            new("Switch".Translate(), [.. goals[false].Select(goal => new ShopRoom(goal) { From = roomUpgradingFrom })]));
    }

    /// <summary>Lists the offers of a category. A design's first row that fits stands for it.</summary>
    private static List<ShopRoom> FindOffers(int category, HashSet<int> shown, bool isReached) =>
        [.. RoomManager.Instance.roomDesignPurchaseList.Where(row =>
            row.RoomDesign?.CheckPurchaseCategory((CategoryType)category) == true && !shown.Contains(row.RoomDesignId)
            && row.Level <= My.ShipLevel == isReached
            && PurchaseLimits.IsFor(row, My.User.UserType) && ExpressionHelper.EvaluateForPlayer(row.RequirementString)
            && shown.Add(row.RoomDesignId))
            .Select(row => new ShopRoom(row.RoomDesign!) { Offer = row, IsReached = isReached, IsGuidedTo = IsGuidedTo(row.RoomDesign!) })];

    /// <summary>Shows a list, with its first entry chosen.</summary>
    private void List(string? title, params ListPart<ShopRoom>[] parts)
    {
        if (title != null) titleText!.Value = title.Translate();
        ShopRoom? first = parts.SelectMany(static part => part.Records).FirstOrDefault();
        roomsSubMenuRoomList.Chosen = first;
        roomsSubMenuRoomList.Show(parts, SelectRoomItem, ShopRoomCell.SizeOf);
        nothingText.Active = first == null;
        roomsSubMenuBuyButton.Object.Active = chosenPanel.Active = first != null;
        if (first != null) SelectRoomItem(first);
    }

    private static bool IsGuidedTo(RoomDesign design) =>
        GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? guide) && guide.GuideType == GuideType.BuyRoom
        && guide.GuideArgument == design.RoomDesignId;
}
