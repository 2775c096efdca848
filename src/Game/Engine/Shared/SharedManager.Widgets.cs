namespace Orvane.Game.Engine.Shared;

/// <summary>Small operations on the objects of a screen.</summary>
public sealed partial class SharedManager
{
    private const string KeptTag = "DoNotDestroy";

    /// <summary>The picture stays right when the sprite table is loaded anew.</summary>
    public void SetSpriteKey(SceneObject obj, string spriteKey, bool nativeSize = true, ImageMode imageType = ImageMode.Simple,
        bool isBar = false) => obj.GetOrAdd<StableSpriteRenderScript>().SetSpriteKey(spriteKey, nativeSize, imageType, isBar);

    /// <summary>A state without a design keeps its picture.</summary>
    public void SetImageSpriteStates(Button button, SpriteDesign? pressedSprite, SpriteDesign? disabledSprite,
        SpriteDesign? highlightedSprite = null, SpriteDesign? selectedSprite = null)
    {
        if (pressedSprite != null) button.PressedSprite = pressedSprite.EngineSprite;
        if (disabledSprite != null) button.DisabledSprite = disabledSprite.EngineSprite;
        if (highlightedSprite != null) button.HoverSprite = highlightedSprite.EngineSprite;
        if (selectedSprite != null) button.SelectedSprite = selectedSprite.EngineSprite;
    }

    /// <summary>Calls the action at each such moment; several actions run in the order in which they came.</summary>
    public void SetEventTrigger(SceneObject buttonObject, PointerMoment triggerType, Action<PointerEvent> action) =>
        buttonObject.GetOrAdd<EventTrigger>().On(triggerType, action);

    /// <summary>Destroys the children, except those tagged "DoNotDestroy". They still count until the frame ends.</summary>
    public void DestroyAllChildObjects(SceneObject? parent)
    {
        if (!parent.Exists()) return;
        foreach (SceneObject child in parent.Children)
            if (child.Tag != KeptTag) child.Destroy();
    }

    /// <summary>Skills have the icon of abilities.</summary>
    public SpriteDesign? GetStatSpriteIconByEnhanceType(EnhancementType type) =>
        (type == EnhancementType.None || type.IsStat() ? type : EnhancementType.Ability).ToSpriteDesign();
}
