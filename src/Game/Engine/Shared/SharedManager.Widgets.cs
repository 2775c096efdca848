using System.Globalization;

namespace Orvane.Game.Engine.Shared;

/// <summary>Small operations on the objects of a screen.</summary>
public sealed partial class SharedManager
{
    private const string KeptTag = "DoNotDestroy";

    public void CreateSceneObjectWithSprite(Template template, SceneObject parent, SpriteDesign? sprite, Vector2 scale,
        bool nativeSize = true, ImageMode imageType = ImageMode.Simple)
    {
        SceneObject item = template.Create(parent);
        item.Box.Scale = scale;
        item.Box.Position = default;
        item.SetImageSprite(sprite, nativeSize, imageType);
    }

    public SceneObject CreateFloatingText(Template template, SceneObject parent, string name, string text, Vector2 worldPosition,
        int fontSize, Color color)
    {
        SceneObject item = template.Create(parent);
        item.Name = name;
        item.Box.Scale = Vector2.One;
        item.Box.WorldPosition = worldPosition;
        if (item.Get<Text>() is { } label)
        {
            label.Value = text;
            label.Font = fontSize;
            label.Color = color;
        }
        return item;
    }

    /// <summary>The picture stays right when the sprite table is loaded anew.</summary>
    public void SetSpriteKey(SceneObject obj, string spriteKey, bool nativeSize = true, ImageMode imageType = ImageMode.Simple,
        bool isBar = false) => obj.GetOrAdd<StableSpriteRenderScript>().SetSpriteKey(spriteKey, nativeSize, imageType, isBar);

    public void SetImageSpriteStates(Button button, Sprite? pressedSprite, Sprite? disabledSprite)
    {
        button.PressedSprite = pressedSprite;
        button.DisabledSprite = disabledSprite;
    }

    /// <summary>A state without a design keeps its picture.</summary>
    public void SetImageSpriteStates(Button button, SpriteDesign? pressedSprite, SpriteDesign? disabledSprite,
        SpriteDesign? highlightedSprite = null, SpriteDesign? selectedSprite = null)
    {
        if (pressedSprite != null) button.PressedSprite = pressedSprite.EngineSprite;
        if (disabledSprite != null) button.DisabledSprite = disabledSprite.EngineSprite;
        if (highlightedSprite != null) button.HoverSprite = highlightedSprite.EngineSprite;
        if (selectedSprite != null) button.SelectedSprite = selectedSprite.EngineSprite;
    }

    public void SetImageSpriteStates(SpriteDesign? pressedSprite, SpriteDesign? disabledSprite, params Button[] buttons)
    {
        foreach (Button button in buttons) SetImageSpriteStates(button, pressedSprite, disabledSprite);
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

    /// <summary>Moves the object and all below it to a render layer.</summary>
    public void SetLayerForAllChildren(SceneObject? obj, int newLayer)
    {
        if (!obj.Exists()) return;
        obj.Layer = newLayer;
        foreach (SceneObject child in obj.Children) SetLayerForAllChildren(child, newLayer);
    }

    /// <summary>"255,128,0" as a colour. What is no number counts as 255; all three must be there.</summary>
    public Color ConvertStringToColor(string colorString)
    {
        float[] parts = [.. colorString.Split(',')
            .Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out int value) ? value / 255f : 1)];
        return new(parts[0], parts[1], parts[2]);
    }

    /// <summary>Gives the object a component of the same type with the same values in its public fields.</summary>
    public static T? CopyComponent<T>(T original, SceneObject destination) where T : Component
    {
        Component copy = destination.Add((Component)Activator.CreateInstance(original.GetType())!);
        foreach (System.Reflection.FieldInfo field in original.GetType().GetFields())
            if (!field.IsStatic) field.SetValue(copy, field.GetValue(original));
        return copy as T;
    }

    /// <summary>Skills have the icon of abilities.</summary>
    public SpriteDesign? GetStatSpriteIconByEnhanceType(EnhancementType type) =>
        (type is >= EnhancementType.None and <= EnhancementType.FireResistance ? type : EnhancementType.Ability).ToSpriteDesign();
}
