using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Research;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Model.Rules;

namespace Orvane.Game.Cosmetics;

/// <summary>
/// Paints the player's ship, and puts skins and stickers on it. All
/// that shows at once; what isn't saved is gone when the menu closes.
/// </summary>
public sealed partial class ShipColorPickerPanel : MenuPanel
{
    internal const int PaintResearch = 47;
    private const int StickerResearch = 108;
    private const float ArrivalSeconds = 0.2f, LeavingSeconds = 0.5f;

    public Button cancelButton = null!, saveButton = null!, exteriorSwitchButton = null!;
    public SceneObject paintDisablePanel = null!, stickerDisablePanel = null!;
    public SceneObject paintLaboratoryButton = null!, stickerLaboratoryButton = null!;
    public Text paintDisableText = null!, stickerDisableText = null!;

    private Action? closeAction;
    private bool saveOnExit;

    private static MainSceneController Home => MainSceneController.Instance!;
    private static ShipHomeFigure Figure => Home.playerShipEntity!.HomeFigure!;
    private static RoomMainEntity? Laboratory =>
        Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .FirstOrDefault(static room => room.Room is { RoomType: RoomType.Research, IsWorking: true });

    private static bool CanPaint => ResearchManager.Instance.GetAllResearches().CanPaint();
    private static OvResearch? Album => ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.StickerCapacity);

    public override void ShowMenu()
    {
        base.ShowMenu();
        MainSceneUIManager.Instance!.SetNonMenuPanelUIState(false);
        Home.EnvelopCanvasOverShip(Home.zoomExteriorDisplayThresholdMax, ArrivalSeconds, Box.Size.Y * Home.foreCanvas.Scale);
        Figure.SetInnerLayerState(false);
        ShowHull(true);
        paintLaboratoryButton.Active = stickerLaboratoryButton.Active = Laboratory != null;
        stickerLaboratoryButton.Active &= !My.Place.Facilities.ResearchesForFleet;
        ShowOwnLook();
        InitializeExistingStickers();
    }

    /// <summary>Who presses this wants the old look back. Any other way out asks.</summary>
    public void CancelButtonPress() => AfterHull(base.HandleClose);

    public void ResearchPaint() => GoToLaboratory(PaintResearch);
    public void ResearchStickers() => GoToLaboratory(StickerResearch);

    public override void HandleClose() => Leave(base.HandleClose);

    /// <summary>One request after the other: a ship that can't be painted keeps its stickers, too.</summary>
    public void SaveButtonPress()
    {
        if (saveOnExit) return;
        saveOnExit = true;
        AlertController.ShowWaitPanel();
        if (CanPaint) ConfirmColorChanges();
        else SaveStickers();
    }

    public override void CloseMenu(Action? endAction)
    {
        if (isShown) CancelColorChanges();
        base.CloseMenu(closeAction + endAction);
    }

    /// <summary>The laboratory may find it out meanwhile.</summary>
    protected override void Start() => Follow(() => (Paint: CanPaint, Stickers: Album != null, Rests: isResting), can =>
    {
        Lock(paintDisablePanel, paintDisableText, can.Paint, Requires(PaintResearch));
        Lock(stickerDisablePanel, stickerDisableText, can.Stickers,
            My.Place.Facilities.ResearchesForFleet ? "No sticker holds on a starbase.".Translate() : Requires(StickerResearch));
        // The reason has its place where a second row of stickers would lie.
        stickerList.Object.Active = stickerUsedText.Object.Active = can.Stickers;
        cancelButton.Interactable = exteriorSwitchButton.Interactable = !can.Rests;
        saveButton.Interactable = !can.Rests && (can.Paint || can.Stickers);
    });

    /// <summary>Whoever would lose changes is asked first, and may stay.</summary>
    private void Leave(Action close)
    {
        if (isResting) return;
        if (HasChanged) AlertController.AskToDiscard(() => AfterHull(close));
        else AfterHull(close);
    }

    /// <summary>The project is chosen there, whether it can be begun or not.</summary>
    private void GoToLaboratory(int research) => Leave(() =>
    {
        closeAction = () =>
        {
            if (Laboratory is not { } room) return;
            MainSceneUIManager.Instance!.RoomSelected(room);
            HomeMenus.Instance!.ShowResearchMenu();
            ResearchMenuPanel.Shown?.currentResearchDesignSelection = ResearchManager.Instance.GetResearchDesignById(research);
        };
        base.HandleClose();
    });

    private bool HasChanged =>
        hueSlider.Value != My.Ship.HueValue || saturationSlider.Value != My.Ship.SaturationValue
        || brightnessSlider.Value != My.Ship.BrightnessValue || skinOpacitySlider.Value != My.Ship.SkinOpacityValue
        || (Skin?.ItemDesignId ?? 0) != My.Ship.SkinItemDesignId || Placed != OvSticker.Format(My.Ship.UsedStickers);

    private string Placed => OvSticker.Format(tempStickerEntities.Select(static sticker => sticker.Record));

    private static void Lock(SceneObject cover, Text words, bool isOpen, string reason)
    {
        cover.Active = !isOpen;
        words.Value = reason;
    }

    private static string Requires(int research) => "{0} Research is required".Translate(
        $"<color=yellow>{ResearchManager.Instance.GetResearchDesignById(research)?.ResearchName}</color>");

    /// <summary>The ship looks as its record says, which knows what has been saved.</summary>
    private void CancelColorChanges()
    {
        ClearStickers();
        Figure.Paint.Apply(My.Ship);
        Figure.SyncCustomMaterialSetting();
        WearSkin(My.Ship.SkinItemDesignId == 0 ? null : My.Ship.SkinItemDesign);
        Figure.CreateStickerEntities();
        ShowHull(true);
        MainSceneUIManager.Instance!.SetNonMenuPanelUIState(true);
        Home.EnvelopCanvasOverShip(Home.zoomDefault, LeavingSeconds);
    }

    private void ConfirmColorChanges()
    {
        float hue = hueSlider.Value;
        float saturation = saturationSlider.Value;
        float brightness = brightnessSlider.Value;
        float opacity = skinOpacitySlider.Value;
        ShipManager.Instance.UpdateShipPaint(My.Ship.ShipId, brightness, saturation, hue, opacity, saved => GoOn(saved, () =>
        {
            My.Ship.HueValue = hue;
            My.Ship.SaturationValue = saturation;
            My.Ship.BrightnessValue = brightness;
            My.Ship.SkinOpacityValue = opacity;
            SaveSkin();
        }));
    }

    private void SaveSkin()
    {
        int skin = Skin?.ItemDesignId ?? 0;
        ShipManager.Instance.UpdateShipSkin(My.Ship.ShipId, skin, saved => GoOn(saved, () =>
        {
            My.Ship.SkinItemDesignId = skin;
            if (Album != null) SaveStickers();
            else Finish();
        }));
    }

    private void SaveStickers()
    {
        List<OvSticker> placed = [.. tempStickerEntities.Select(static sticker => sticker.Record)];
        ShipManager.Instance.UpdateShipStickers(My.Ship.ShipId, OvSticker.Format(placed), saved => GoOn(saved, () =>
        {
            My.Ship.UsedStickers = placed;
            Finish();
        }));
    }

    private void GoOn(Outcome saved, Action next)
    {
        if (saved.Succeeded)
        {
            next();
            return;
        }
        saveOnExit = false;
        AlertController.HideWaitPanel();
        AlertController.ShowError(saved.Message);
    }

    private void Finish()
    {
        AlertController.HideWaitPanel();
        if (this.Exists()) AfterHull(CloseMenu);
    }
}
