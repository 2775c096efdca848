namespace Orvane.Game.Cosmetics;

/// <summary>The color of the hull, and the skin over it.</summary>
public sealed partial class ShipColorPickerPanel
{
    private const float HullSeconds = 0.5f;

    /// <summary>How long the buttons rest after the hull has been opened or closed.</summary>
    private const float RestSeconds = 1;

    public Slider hueSlider = null!, saturationSlider = null!, brightnessSlider = null!, skinOpacitySlider = null!;
    public SceneObject skinOpacitySettings = null!;
    public Image selectedSkinIcon = null!;
    public Text skinNameText = null!;
    public Button lastSkinButton = null!, nextSkinButton = null!;

    private List<OvItem> availableSkins = [];

    /// <summary>-1 stands for no skin.</summary>
    private int currentSkinIndex = -1;

    private bool showExterior = true, isResting;

    private ItemDesign? Skin => currentSkinIndex < 0 ? null : availableSkins[currentSkinIndex].ItemDesign;

    /// <summary>The two arrows: 1 and -1. Between the last skin and the first one there is none.</summary>
    public void SwitchSkinIcon(int mod)
    {
        int choices = availableSkins.Count + 1;
        currentSkinIndex = (currentSkinIndex + 1 + mod + choices) % choices - 1;
        ShowSkin();
        WearSkin(Skin);
        // A rainbow begins with the saved paint.
        ColorChange();
    }

    public void ToggleShipExterior()
    {
        if (isResting) return;
        isResting = true;
        Object.After(RestSeconds, () => isResting = false);
        ShowHull(!showExterior);
    }

    private static void WearSkin(ItemDesign? skin)
    {
        SpriteDesign? picture = skin?.LogoSprite ?? SpriteManager.GetSpriteByKey("blankPixel");
        Figure.UpdateSkin(picture, skin);
        Figure.ActivateSkinParticle(skin);
        Figure.UpdateAllRoomExteriorSkins(picture);
    }

    private void ShowOwnLook()
    {
        hueSlider.Show(My.Ship.HueValue);
        saturationSlider.Show(My.Ship.SaturationValue);
        brightnessSlider.Show(My.Ship.BrightnessValue);
        skinOpacitySlider.Show(My.Ship.SkinOpacityValue);
        availableSkins = My.Ship.GetAllExistingItemsBySubType(ItemSubType.ShipSkin);
        currentSkinIndex = availableSkins.FindIndex(static skin => skin.ItemDesignId == My.Ship.SkinItemDesignId);
        ShowSkin();
    }

    private void ShowSkin()
    {
        selectedSkinIcon.SetPicture(Skin?.ImageSprite ?? SpriteManager.GetSpriteByKey("blankPixel"));
        lastSkinButton.Interactable = nextSkinButton.Interactable = availableSkins.Count > 0;
        skinNameText.Value = Skin?.ItemDesignName ?? (availableSkins.Count > 0 ? "Bare hull" : "No skins yet").Translate();
        skinOpacitySettings.Active = Skin != null;
    }

    private void ColorChange()
    {
        Figure.Paint.Apply(hueSlider.Value, saturationSlider.Value, brightnessSlider.Value, skinOpacitySlider.Value);
        Figure.SyncCustomMaterialSetting(hueSlider.Value, saturationSlider.Value, brightnessSlider.Value, skinOpacitySlider.Value);
    }

    /// <summary>Whoever looks behind the hull sees it close first.</summary>
    private void AfterHull(Action close)
    {
        if (showExterior)
        {
            close();
            return;
        }
        ToggleShipExterior();
        Object.After(RestSeconds, close);
    }

    /// <summary>Shows the closed hull, or what is behind it.</summary>
    private void ShowHull(bool isClosed)
    {
        showExterior = isClosed;
        foreach (SceneObject? layer in (ReadOnlySpan<SceneObject?>)[Figure.shipExterior, Figure.exteriorWeaponsLayer])
            if (layer.Exists()) layer.Fade(isClosed ? 1 : 0, HullSeconds);
        stickerControls.Active = isClosed;
    }
}
