namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>The one of menus. It can also give a button on its object the pictures of its states.</summary>
public sealed class StableSpriteRenderScript : KeyedSprite
{
    public ImageMode imageType = ImageMode.Simple;

    /// <summary>The image is filled like a bar, by this method.</summary>
    public bool isBar;
    public FillMethod fillMethod;

    /// <summary>The picture stays in memory when the scene changes.</summary>
    public bool shouldPersistSprite;

    public string pressedSpriteKey = "", disabledSpriteKey = "", highlightedSpriteKey = "", selectedSpriteKey = "";

    private bool hasEnabled;

    public void SetSpriteKey(string newSpriteKey, bool native = true, ImageMode type = ImageMode.Simple, bool bar = false)
    {
        imageType = type;
        isBar = bar;
        Choose(null, newSpriteKey, native);
    }

    public void SetSprite(SpriteDesign? newSprite, bool native = true, ImageMode type = ImageMode.Simple, bool bar = false)
    {
        imageType = type;
        isBar = bar;
        Choose(newSprite, newSprite?.SpriteKey ?? "", native);
    }

    public override void UpdateSprite()
    {
        if (Object.Get<Image>() is { } image && FindSprite() is { } design)
        {
            if (shouldPersistSprite) design.Persist();
            image.SetImageSprite(design, nativeSize, imageType);
            if (isBar)
            {
                image.Mode = ImageMode.Filled;
                image.FillMethod = fillMethod;
            }
        }
        if (Object.Get<Button>() is { } button)
            SharedManager.Instance.SetImageSpriteStates(button, SpriteManager.GetSpriteByKey(pressedSpriteKey),
                SpriteManager.GetSpriteByKey(disabledSpriteKey), SpriteManager.GetSpriteByKey(highlightedSpriteKey),
                SpriteManager.GetSpriteByKey(selectedSpriteKey));
    }

    /// <summary>Later changes come through the methods.</summary>
    protected override void OnEnable()
    {
        if (hasEnabled) return;
        hasEnabled = true;
        UpdateSprite();
    }
}
