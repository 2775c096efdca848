using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Skins;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>The looks that the room can have. Another one is a work, like an upgrade.</summary>
public sealed partial class RoomMenuPanel : IDressingRoom
{
    /// <summary>The pages of the panel, of which one is shown.</summary>
    public SceneObject mainPanel = null!;

    public SkinPage skinPanel = null!;
    public SceneObject skinsButton = null!;
    public Text skinBuildTimeText = null!;

    private bool opensSkins;
    private int wishedSet;

    (string Name, string Description) IDressingRoom.OwnLook => (Subject.RoomDesign!.RoomName, Subject.RoomDesign.RoomDescription);

    IEnumerable<Skin> IDressingRoom.Looks => Chains.From(Subject.RoomDesign!, static step => step.UpgradeFromRoomDesign)
        .SelectMany(static step => SkinManager.Instance.GetSkinsOfTypeAndRootId(SkinType.RoomSkin, step.RoomDesignId))
        .Where(static skin => skin.SpriteType == SpriteType.Interior);

    bool IDressingRoom.Wears(Skin? skin) => (skin?.SkinSetId ?? 0) == (Subject.Room?.CurrentSkin?.SkinSetId ?? 0);

    void IDressingRoom.Describe(SkinSelectionBase entry, Skin? skin) =>
        ((RoomSkinSelection)entry).InitializeSkinSelection(Subject.RoomDesign!, skin);

    void IDressingRoom.Preview(SceneObject place, Skin? skin) =>
        RoomManager.Instance.CreateRoomTemplate(Subject.RoomDesign!, My.Ship, ghostRoom: false, skin, isUI: true)
            .PlaceIn(place);

    void IDressingRoom.Wear(Skin? skin)
    {
        skinPanel.isBusy = false;
        if (!Builders.AreDoneWith(Subject.Room) || Subject is not RoomMainEntity { RoomDesign: { } design } room) return;
        CheckAmmoSkin();
        RoomWorksite.Instance?.StartRoomUpgrade(room, design, default, skin);
    }

    public void ShowSkinsPanel() => OpenSkinsPanel();

    /// <summary>Turns to the page with the skins, if there are any. Their pictures may still be on the way.</summary>
    /// <param name="wished">The set that is chosen there; 0 for what the room wears.</param>
    public void OpenSkinsPanel(int wished = 0)
    {
        opensSkins = !isShown;
        wishedSet = wished;
        if (!skinsButton.Active) return;
        if (wished != 0) skinPanel.InitializeSkinsPanel(this, mainPanel, wished);
        skinPanel.OpenSkinsPanel();
    }

    /// <summary>Many sets have something for what the room shoots, too. Whoever takes the room's own look back stays here.</summary>
    public void CheckAmmoSkin()
    {
        if (skinPanel.selectedSkin is not { } skin) return;
        if (!SkinManager.Instance.GetAllSkinsBySkinSetId(skin.SkinSetId)
            .Exists(static other => other.SkinType is SkinType.MissileSkin or SkinType.CraftSkin))
        {
            MenuPanelController.CloseAllMenuPanels();
            return;
        }
        int room = Subject.Id;
        AlertController.ShowOptionPanel("Ammo Skins Detected".Translate(),
            "This skin set has associated skins for this room's ammo. Would you like to apply them all automatically?".Translate(),
            () => SkinManager.Instance.SetAmmoSkins(room, skin.SkinSetId, ended =>
            {
                if (!ended.Succeeded) AlertController.ShowError(ended.Message);
                // The player may have gone on to another menu, and what they have begun there would be lost.
                else if (MenuPanelController.GetVisibleMenuPanel() == this) MenuPanelController.CloseAllMenuPanels();
            }), MenuPanelController.CloseAllMenuPanels);
    }

    /// <summary>Shows the menu as soon as it knows the room's skins.</summary>
    private void ShowWithSkins(RoomDesign design)
    {
        skinsButton.Active = false;
        if (!My.Place.Facilities.HasSkins)
        {
            base.ShowMenu();
            return;
        }
        skinBuildTimeText.Value = ShipTolls.WorkOn(design, Math.Min(design.ConstructionTime, OvRoom.ROOM_SWITCH_TIME)).Words;
        skinPanel.DownloadAssetFiles(((IDressingRoom)this).Looks, () =>
        {
            skinsButton.Active = skinPanel.InitializeSkinsPanel(this, mainPanel, wishedSet);
            if (opensSkins) OpenSkinsPanel();
            base.ShowMenu();
        });
    }
}
