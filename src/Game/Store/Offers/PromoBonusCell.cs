namespace Orvane.Game.Store.Offers;

/// <summary>A small frame with one thing that the player gets. A tap tells what it is.</summary>
public sealed class PromoBonusCell : Component
{
    /// <summary>What a tap does instead.</summary>
    public Action? pressed;

    private Image promoBonusCellImage = null!;
    private Text promoBonusCellText = null!;
    private SceneObject grayMask = null!;
    private OvResourceGroup? resourceGroup;

    /// <summary>The frame is the offer's own, or that of its kind. A cell has room for short numbers only.</summary>
    public void UpdateResourceGroup(OvResourceGroup newResourceGroup, OvPromotionDesign? offer = null, bool showsQuantity = true,
        string countSign = "x")
    {
        resourceGroup = newResourceGroup;
        Object.SetFrame(offer?.BonusFrameSprite ?? SpriteManager.GetSpriteByKey(OfferFrames.Of(offer).Cell));
        promoBonusCellImage.SetPicture(newResourceGroup.GetSpriteForReward());
        promoBonusCellText.Value = showsQuantity ? countSign + newResourceGroup.quantity.ToFormattedString() : "";
    }

    public void ShowInfo()
    {
        if (pressed != null) pressed();
        else InfoCards.ShowInformationOfObjectTypeCurrency(resourceGroup);
    }

    /// <summary>Grays out what the player has already got.</summary>
    public void SetGary(bool isShow) => grayMask.Active = isShow;

    public void SetSize(int size)
    {
        LayoutElement element = Object.GetOrAdd<LayoutElement>();
        element.Min = element.Preferred = new(size);
    }
}
