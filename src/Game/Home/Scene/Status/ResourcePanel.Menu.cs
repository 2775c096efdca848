using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Offers;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>The small menu of an entry: how much there is, where the room for it comes from, and what can be done.</summary>
public sealed partial class ResourcePanel
{
    private static readonly (string Title, string Icon)[] looks =
    [
        ("Ridudiv", ""), ("Crew", "iconCrew"), ("Minerals", "iconMineral"), ("Gas", "iconFuel"), ("Items", "itemIcon"),
        ("Supplies", "Supply_Icon"), ("建筑物", ""),
    ];

    public SceneObject resourceSubMenuPanel = null!, resourceSubMenuIndicator = null!;
    public SceneObject resourceSubMenuIcon = null!, resourceSubMenuCurrentAmountBarFrame = null!;
    public Image resourceSubMenuCurrentAmountBar = null!;
    public Text resourceSubMenuTitleText = null!, resourceSubMenuCurrentAmountText = null!, resourceSubMenuInfoTitle = null!;
    public SceneObject resourceSubMenuInfoPanel = null!;
    public Button resourceSubMenuButton = null!, resourceSubMenuCollectButton = null!;
    public Text resourceSubMenuButtonText = null!, resourceSubMenuCollectButtonText = null!;
    public SceneObject? resourceSubMenuCollectRidudivButton;

    /// <summary>What a full store can be spent on, or what opens the button.</summary>
    public Text? resourceSubMenuAdviceText;

    /// <summary>One line of what adds to the capacity.</summary>
    public Template resourceSubMenuTextTemplate = null!;

    private readonly List<string> lines = [];

    /// <summary>The entry whose menu is open.</summary>
    public ResourceEntry resourcesSubMenuSelection { get; private set; } = ResourceEntry.None;

    private static ShipDesign? Hull => My.Ship.ShipDesign;
    private static bool CanCollectAll => ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.CollectAll) != null;

    /// <summary>Opens an entry's menu, or closes it if it is open. What was chosen on the ship is so no longer.</summary>
    public void ShowResourceSubMenu(ResourceEntry type)
    {
        // The second half of a double click would undo the first.
        Stage.Pointer.SpendClick();
        MainSceneUIManager.Instance?.PutEverythingDown();
        if (type == resourcesSubMenuSelection)
        {
            ResourceSubMenuCloseButtonClicked();
            return;
        }
        SoundManager.Instance.PlaySound("RoomSelection.ogg");
        resourcesSubMenuSelection = type;
        resourceSubMenuPanel.Active = uiInvisibleScreen.Active = resourceSubMenuIndicator.Active = true;
        UpdateResourceSubMenu();
        if (Object.IsShown) SharedManager.Instance.DoFadePanel(resourceSubMenuPanel, 1, 0.2f, zeroAlpha: true);
    }

    public void ResourceSubMenuCloseButtonClicked()
    {
        CloseResourceSubMenu();
        DeactivateInvisibleScreen();
    }

    public void CloseResourceSubMenu()
    {
        resourceSubMenuIndicator.Active = resourceSubMenuPanel.Active = false;
        resourcesSubMenuSelection = ResourceEntry.None;
    }

    public void UpdateResourceSubMenu()
    {
        if (!resourceSubMenuPanel.Active || resourcesSubMenuSelection == ResourceEntry.None) return;
        BeginSubMenu();
        ShowEntry();
        resourceSubMenuInfoTitle.Object.Active = resourceSubMenuInfoTitle.Value.Length > 0;
        ShowLines();
        PointAt(resourcesSubMenuSelection switch
        {
            ResourceEntry.Ridudiv => ridudivIcon,
            ResourceEntry.Crew => crewIcon,
            ResourceEntry.Minerals => mineralIcon,
            ResourceEntry.Gas => gasIcon,
            ResourceEntry.Items => itemStorageIcon,
            ResourceEntry.Supplies => supplyIcon,
            _ => buildIcon,
        });
    }

    public void SetResourceSubMenuButtonActive(bool active) =>
        resourceSubMenuButton.Object.Active = active && place.Offers.Obtainable.Contains(resourcesSubMenuSelection);

    public void SetResourceSubMenuCollectButtonActive(bool active) =>
        resourceSubMenuCollectButton.Object.Active = active && place.Offers.Collectable.Contains(resourcesSubMenuSelection);

    /// <summary>What all entries have, and nothing of the last one.</summary>
    private void BeginSubMenu()
    {
        lines.Clear();
        (string title, string icon) = looks[(int)resourcesSubMenuSelection];
        resourceSubMenuTitleText.Value = title.Translate();
        resourceSubMenuIcon.SetImageSprite(resourcesSubMenuSelection == ResourceEntry.Ridudiv
            ? RewardExtensions.RidudivSign : SpriteManager.GetSpriteByKey(icon));
        resourceSubMenuInfoTitle.Value = "CAPACITY".Translate();
        resourceSubMenuInfoTitle.Color = Color.White;
        SetResourceSubMenuButtonActive(true);
        SetResourceSubMenuCollectButtonActive(false);
        Show(resourceSubMenuCollectRidudivButton, isShown: false);
        Advise("");
    }

    private void ShowEntry()
    {
        switch (resourcesSubMenuSelection)
        {
            case ResourceEntry.Ridudiv: ShowRidudivResourceSubMenu(); break;
            case ResourceEntry.Crew: ShowCrewResourceSubMenu(); break;
            case ResourceEntry.Minerals:
                ShowStoreSubMenu(ItemType.Mineral, My.Ship.TotalMinerals, My.Ship.MineralCapacity, Hull?.MineralCapacity ?? 0);
                break;
            case ResourceEntry.Gas:
                ShowStoreSubMenu(ItemType.Gas, My.Ship.TotalGas, My.Ship.GasCapacity, Hull?.GasCapacity ?? 0);
                break;
            case ResourceEntry.Items: ShowItemsResourceSubMenu(); break;
            case ResourceEntry.Supplies: ShowSuppliesResourceSubMenu(); break;
            case ResourceEntry.Buildings: ShowBuildResourceSubMenu(); break;
        }
    }

    private void ShowRidudivResourceSubMenu()
    {
        OfferAction("BANK", isPossible: true);
        ShowAmount(My.Purse.Ridudiv.ToWholeString(), null);
        OfferCollecting(room => room.Room?.RoomType == RoomType.Printer && room.RoomDesign?.ManufactureType == ItemType.Ridudiv);
        bool isSale = Configuration.ShouldShowRidudivSale() && place.Offers.Obtainable.Contains(ResourceEntry.Ridudiv);
        resourceSubMenuInfoTitle.Value = isSale ? RidudivSale.Describe() : "Currency accepted all over the galaxy.".Translate();
        if (isSale) resourceSubMenuInfoTitle.Color = ColorHelper.Yellow;
    }

    private void ShowCrewResourceSubMenu()
    {
        OfferAction("RECRUIT", isPossible: true);
        int crew = My.Ship.TotalOwnedCrewOnShip, capacity = My.Ship.CrewCapacity;
        ShowAmount($"{crew}/{capacity}", Ratio.Of(crew, capacity));
        foreach (RoomEntity room in Rooms)
            if (room is { Room.IsPlaced: true, RoomDesign: { } design } && design.RoomType == place.Berths.Quarters)
                AddLine(design.RoomShortName, "lime", design.Capacity.ToAmountString());
    }

    private void ShowStoreSubMenu(ItemType content, int amount, int capacity, int inHull)
    {
        OfferAction(amount < capacity ? "FILL" : "FULL", amount < capacity);
        Advise(amount >= capacity ? AdviceForFull(CurrencyType.Mineral)
            : content == ItemType.Mineral && RoomManager.Instance.FirstMine is { } mine
                ? "Nothing aboard digs for minerals. The shop has what does: {0}.".Translate(mine.RoomNameWithoutLevel) : "");
        ShowAmount($"{amount.ToWholeString()}/{capacity.ToAmountString()}", Ratio.Of(amount, capacity));
        OfferCollecting(room => room.RoomDesign?.ManufactureType == content);
        AddLine("SHIP".Translate(), "lime", inHull.ToAmountString());
        foreach (RoomDesign store in StoresFor(content)) AddLine(store.RoomShortName, "lime", store.Capacity.ToAmountString());
    }

    private void ShowItemsResourceSubMenu()
    {
        OfferAction("MARKET", !FeatureManager.marketButtonDisabledNoResearch
            || ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.TradeCapacity) != null);
        SetResourceSubMenuButtonActive(!Configuration.Instance.ShouldHideChat);
        SetResourceSubMenuCollectButtonActive(true);
        int salvage = 0;
        foreach (RoomEntity room in Rooms)
            if (room.Room is OvMainRoom { RoomType: not RoomType.Recycling } record)
                salvage += record.SalvageItems?.Sum(static entry => entry.quantity) ?? 0;
        resourceSubMenuCollectButtonText.Value = CanCollectAll
            ? Upper("Salvage: {0} Ammo", salvage.ToAmountString()) : Upper("Locked");
        resourceSubMenuCollectButton.Interactable = CanCollectAll && salvage > 0;
        if (!CanCollectAll && resourceSubMenuCollectButton.Object.Active)
            Advise("Research {0} to collect all salvaged ammo here.".Translate(ResearchManager.Instance.GetResearchDesigns()
                .Find(static design => design.ResearchDesignType == ResearchDesignType.CollectAll)?.ResearchName));
        int used = My.Ship.TotalItemSpaceUsed, capacity = My.Ship.ItemCapacity;
        // In the league nothing is sold, and no Locker built.
        if (used >= capacity && place.Facilities.PartsWithThings) Advise(AdviceForFull(CurrencyType.Item));
        ShowAmount($"{used.ToWholeString()}/{capacity.ToAmountString()}", Ratio.Of(used, capacity));
        AddLine("SHIP".Translate(), "yellow", (Hull?.EquipmentCapacity ?? 0).ToAmountString());
        foreach (RoomDesign store in StoresFor(ItemType.Equipment)) AddLine(store.RoomShortName, "yellow", RoomStats.TellLocker(store));
    }

    private void ShowSuppliesResourceSubMenu()
    {
        OfferAction("FILL", isPossible: true);
        SetResourceSubMenuButtonActive(My.Purse.Supplies < (Hull?.SupplyCapacity ?? 0));
        ShowAmount(My.Purse.Supplies.ToWholeString(), null);
        OfferCollecting(room => room.Room?.RoomType == RoomType.Supply);
        resourceSubMenuInfoTitle.Value = "";
    }

    private void ShowBuildResourceSubMenu()
    {
        int building = My.Ship.TotalRoomsUnderConstruction;
        int limit = ResearchManager.Instance.GetMaxConstructionLimit();
        OfferAction("建造", isPossible: true);
        AddressablesManager.Instance.LoadAsset<Sprite>("Assets/Resources_AA/ChinaResources/UI/buildIcon.png",
            icon => resourceSubMenuIcon.SetImageSprite(icon));
        ShowAmount($"{building}/{limit}", Ratio.Of(building, limit));
        lines.AddRange(Works());
    }

    /// <summary>What is being built, and how long it still takes.</summary>
    private static string[] Works() =>
        [.. My.Ship.Rooms.Where(static room =>
            room is { RoomStatus: RoomStatus.Building or RoomStatus.Upgrading, ConstructionTimeRemaining: > 0 })
        .Select(static room =>
            $"{room.RoomDesign?.RoomShortName}: {SharedManager.Instance.ConvertTimeToString((int)room.ConstructionTimeRemaining)}")];

    private void OfferAction(string caption, bool isPossible)
    {
        resourceSubMenuButtonText.Value = caption.Translate();
        resourceSubMenuButton.Interactable = isPossible;
    }

    /// <summary>With the right research, all that waits above the rooms can be taken at once.</summary>
    private void OfferCollecting(Func<RoomEntity, bool> makesIt)
    {
        SetResourceSubMenuCollectButtonActive(CanCollectAll);
        int waiting = Rooms.Where(makesIt).Sum(static room => (room as RoomMainEntity)?.Pickup?.Quantity ?? 0);
        resourceSubMenuCollectButtonText.Value = $"{Upper("Collect")}: {waiting.ToAmountString()}";
        resourceSubMenuCollectButton.Interactable = waiting > 0;
    }

    /// <summary>What makes place in a full store.</summary>
    private static string AdviceForFull(CurrencyType content) => "This store is full.".Translate() + " "
        + (content is CurrencyType.Gas or CurrencyType.Mineral
            ? "Build or upgrade something. Later, crew training and merging, skins, merchants and your fleet put it to use, too."
            : LevelForLocker is not { } level ? ""
            : level <= My.ShipLevel ? "Use or sell something, or build or upgrade a Locker."
            : "Use or sell something. A larger ship has room for a Locker.").Translate();

    /// <summary>Null for a starbase, which never has one.</summary>
    private static int? LevelForLocker => Lookups.Current.ListOf<RoomDesign>()
        .Where(static room => room is { RoomType: RoomType.Storage, ManufactureType: ItemType.Equipment })
        .Min(static room => RoomManager.Instance.GetRootRoomDesignPurchaseForRoomDesign(room.RoomDesignId)?.Level);

    private void Advise(string words)
    {
        resourceSubMenuAdviceText?.Value = words;
        Show(resourceSubMenuAdviceText?.Object, isShown: words.Length > 0);
    }

    private void ShowAmount(string amount, float? share)
    {
        resourceSubMenuCurrentAmountText.Value = amount;
        resourceSubMenuCurrentAmountBarFrame.Active = share != null;
        resourceSubMenuCurrentAmountBar.FillAmount = share ?? 0;
    }

    private void AddLine(string what, string color, string amount) => lines.Add($"{what} <color={color}>+{amount}</color>");

    private void ShowLines() =>
        resourceSubMenuTextTemplate.Fill(resourceSubMenuInfoPanel, lines, static (Text line, string words) => line.Value = words);

    /// <summary>The menu hangs below its entry, as far as the screen reaches.</summary>
    private void PointAt(SceneObject icon)
    {
        const float Rim = 4;
        float place = icon.Box.WorldPosition.X + (0.5f - icon.Box.Pivot.X) * icon.Box.Size.X;
        float furthest = Box.Size.X / 2 - resourceSubMenuPanel.Box.Size.X - Rim;
        resourceSubMenuIndicator.Box.WorldPosition = resourceSubMenuIndicator.Box.WorldPosition with { X = place };
        resourceSubMenuPanel.Box.WorldPosition =
            resourceSubMenuPanel.Box.WorldPosition with { X = MathF.Floor(Math.Min(place - icon.Box.Size.X, furthest)) };
    }

    private static IEnumerable<RoomDesign> StoresFor(ItemType content) => Rooms
        .Where(room =>
            room.Room is { RoomType: RoomType.Storage, IsPlaced: true } && room.RoomDesign?.ManufactureType == content)
        .Select(static room => room.RoomDesign!);

    private static string Upper(string key, params object?[] values) => key.Translate(values).ToUpperInvariant();
}
