using Orvane.Game.Cosmetics;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Orders;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>The page with the looks that the room can have.</summary>
public sealed partial class RoomMenuPanel
{
    private const int LongestWork = 3600;

    /// <summary>One of them is shown.</summary>
    public SceneObject mainPanel = null!, skinPanel = null!;

    public SceneObject skinsButton = null!, roomSkinContainer = null!, roomSkinSelectionsPanel = null!;
    public SkinSetInfoPanel skinSetInfoPanel = null!;
    public Text roomSkinNameText = null!, roomSkinDescriptionText = null!, skinBuildTimeText = null!, confirmSkinButtonText = null!;
    public Button confirmSkinButton = null!;
    public Template skinSelectionTemplate = null!;

    /// <summary>None for the room's own look.</summary>
    public Skin? selectedSkin;

    /// <summary>The entry that is drawn as chosen.</summary>
    public RoomSkinSelection? currentRoomSkinSelection;

    private readonly List<CompletionHandler> downloadHandlers = [];

    private static OvUser User => UserManager.Instance.user;

    /// <summary>The set that the room wears; 0 for none.</summary>
    private int WornSet => Subject.Room?.CurrentSkin?.SkinSetId ?? 0;

    public void ShowSkinsPanel()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        OpenSkinsPanel();
    }

    /// <summary>Turns to the page with the skins.</summary>
    public void OpenSkinsPanel()
    {
        skinPanel.Active = true;
        mainPanel.Active = false;
    }

    public void CloseSkinsPanel()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        skinPanel.Active = false;
        mainPanel.Active = true;
    }

    /// <summary>Lists the room's own look and one for each set. Without any, nobody hears of skins.</summary>
    public void InitializeSkinsPanel()
    {
        if (Subject.Room is not OvMainRoom { RoomDesign: { } design } room) return;
        List<Skin> skins = [.. LooksOf(design).Where(IsOffered).DistinctBy(static skin => skin.SkinSetId)];
        skinsButton.Active = room.CurrentSkinId != 0 || skins.Count > 0;
        if (!skinsButton.Active) return;
        selectedSkin = skins.Find(skin => skin.SkinSetId == WornSet);
        SharedManager.Instance.DestroyAllChildObjects(roomSkinSelectionsPanel);
        foreach (Skin? skin in (Skin?[])[null, .. skins])
        {
            RoomSkinSelection entry = skinSelectionTemplate.Create<RoomSkinSelection>(roomSkinSelectionsPanel);
            entry.InitializeSkinSelection(design, skin, () => RoomSkinSelected(entry, skin));
            if (skin == selectedSkin) currentRoomSkinSelection = entry;
            entry.SetSelectionState(skin == selectedSkin ? SkinSelectionState.Selected : StateOf(skin));
        }
        UpdateSelectedSkin();
    }

    public void RoomSkinSelected(RoomSkinSelection skinSelection, Skin? skin)
    {
        if (currentRoomSkinSelection is { } last && last != skinSelection) last.SetSelectionState(StateOf(last.skin));
        selectedSkin = skin;
        currentRoomSkinSelection = skinSelection;
        UpdateSelectedSkin();
    }

    /// <summary>Shows the chosen look, and what the player can do about it.</summary>
    public void UpdateSelectedSkin()
    {
        if (Subject.Room is not OvMainRoom { RoomDesign: { } design }) return;
        RoomManager.Instance.CreateRoomTemplate(design, ShipManager.Instance.PlayerShip, ghostRoom: false, selectedSkin, isUI: true).PlaceIn(roomSkinContainer);
        (roomSkinNameText.Value, roomSkinDescriptionText.Value) =
            selectedSkin == null ? (design.RoomName, design.RoomDescription) : (selectedSkin.SkinName ?? "", selectedSkin.SkinDescription ?? "");
        SkinSet? set = selectedSkin?.SkinSet;
        skinSetInfoPanel.Object.Active = set != null;
        if (set != null) skinSetInfoPanel.InitializeSkinSetInfo(set);
        skinBuildTimeText.Value = SharedManager.Instance.ConvertTimeToString(Math.Min(design.ConstructionTime, LongestWork));

        bool isMet = selectedSkin != null && ExpressionHelper.EvaluateForPlayer(set?.RequirementString ?? "") && ExpressionHelper.EvaluateForPlayer(selectedSkin.RequirementString ?? "");
        bool isOwned = selectedSkin == null || User.HasUnlockedSkin(selectedSkin.SkinSetId), isWorn = (selectedSkin?.SkinSetId ?? 0) == WornSet;
        bool isForSale = isMet && !isOwned && set is { CanBePurchased: true }, hasPrice = isForSale && !string.IsNullOrWhiteSpace(set!.CostString);
        purchaseSkinButton.Object.Active = hasPrice;
        confirmSkinButton.Object.Active = !hasPrice && (!isWorn || isForSale);
        if (hasPrice) ShowSkinPrice(set!);
        else if (isForSale) OfferSkin("Free", isOpen: true);
        else if (isOwned && (isMet || selectedSkin == null)) OfferSkin("Activate Skin", isOpen: true);
        else OfferSkin(isMet || !isOwned ? "Skin Set Not Unlocked" : "Requirements Not Met", isOpen: false);
    }

    /// <summary>Gives the room its look. A set that costs nothing becomes the player's first.</summary>
    public void ConfirmSkinSelection()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        confirmSkinButton.Interactable = false;
        if (selectedSkin is { SkinSet: { } set } && !User.HasUnlockedSkin(set.SkinSetId) && string.IsNullOrWhiteSpace(set.CostString))
            UserManager.Instance.PurchaseSkin(set.SkinSetId, bought => SkinPurchased(bought, []));
        else if (Subject is RoomMainEntity { RoomDesign: { } design } room)
            RoomWorksite.Instance?.StartRoomUpgrade(room, CheckAmmoSkin, design, 0, 0, 0, 0, null, selectedSkin);
    }

    /// <summary>Many sets have something for what the room shoots, too.</summary>
    public void CheckAmmoSkin()
    {
        if (selectedSkin is not { } skin || !UserManager.Instance.GetAllSkinsBySkinSetId(skin.SkinSetId).Exists(static other => other.SkinType is SkinType.MissileSkin or SkinType.CraftSkin))
        {
            PostSkinSelectionClose();
            return;
        }
        int room = Subject.Id;
        AlertController.ShowOptionPanel("Ammo Skins Detected".Translate(),
            "This skin set has associated skins for this room's ammo. Would you like to apply them all automatically?".Translate(),
            () => UserManager.Instance.SetAmmoSkins(room, skin.SkinSetId, static ended =>
            {
                if (ended.Succeeded) PostSkinSelectionClose();
                else AlertController.ShowAlert("Oops".Translate(), ended.Message, true);
            }), PostSkinSelectionClose);
    }

    /// <summary>Skins are shown once their pictures are there, or can't be had.</summary>
    private void PrepareSkins(RoomDesign design)
    {
        skinsButton.Active = false;
        if (IsLeague)
        {
            base.ShowMenu();
            return;
        }
        HashSet<int> files = [];
        foreach (Skin skin in LooksOf(design)) AssetDownloadHelper.ExtractFileIds(files, skin);
        OvsTypedActionCompletionHandler<bool> finished = new(Object, _ =>
        {
            InitializeSkinsPanel();
            base.ShowMenu();
        });
        downloadHandlers.Add(finished);
        if (files.Count > 0) AlertController.StartAssetDownload(files, 20, null, finished);
        else finished.Invoke(true);
    }

    private void InvalidateDownloadHandlers()
    {
        downloadHandlers.ForEach(static handler => handler.Invalidate());
        downloadHandlers.Clear();
    }

    private static void PostSkinSelectionClose()
    {
        MainSceneController.selectionMenuOpened = true;
        MenuPanelController.CloseAllMenuPanels();
    }

    /// <summary>Those of the design itself first, then those of what it once was.</summary>
    private static IEnumerable<Skin> LooksOf(RoomDesign design) => Chains.From(design, static step => step.UpgradeFromRoomDesign)
        .SelectMany(static step => UserManager.Instance.GetSkinsOfTypeAndRootId(SkinType.RoomSkin, step.RoomDesignId));

    private static bool IsOffered(Skin skin) => skin is { SkinSetId: not 0, SpriteType: SpriteType.Interior }
        && (skin.RaceId is null or 0 || skin.RaceId == ShipManager.Instance.PlayerShip.ShipDesign?.RaceId)
        && (!skin.HideIfRequirementNotMet
            || (User.HasUnlockedSkin(skin.SkinSetId) || skin.SkinSet is { CanBePurchased: true }) && ExpressionHelper.EvaluateForPlayer(skin.RequirementString ?? ""));

    private SkinSelectionState StateOf(Skin? skin) => (skin?.SkinSetId ?? 0) == WornSet ? SkinSelectionState.Current : SkinSelectionState.Unselected;

    private void OfferSkin(string words, bool isOpen)
    {
        confirmSkinButtonText.Value = words.Translate().ToUpperInvariant();
        confirmSkinButton.Interactable = isOpen;
    }
}
