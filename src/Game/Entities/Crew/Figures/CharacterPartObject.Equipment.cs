using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What the part wears and holds, and its outline.</summary>
public sealed partial class CharacterPartObject
{
    private const string PictureTemplate = "GenericCenterObjectNew", SortingLayer = "CharacterParts";
    private const int AbovePart = 2;
    private const float OutlineOfWorn = 0.01f, ScaleOfWorn = 0.75f, Grip = 3;

    /// <summary>Where a worn weapon hangs, a little smaller than in the hand, so that the face is seen.</summary>
    private static readonly Vector2 hip = new(2, 1);

    /// <summary>Worn equipment over the part.</summary>
    public SceneObject? subPart;

    /// <summary>The tool or weapon in the hand. It stays, hidden, when it is put away.</summary>
    public SceneObject? wieldItem;

    public void CreateSubPart(SpriteDesign? itemSprite, bool isUIChar)
    {
        if (!subPart.Exists()) subPart = Stage.Templates.Create(PictureTemplate, Object);
        Show(subPart, itemSprite?.SpriteKey ?? "", itemSprite);
        AddOutline(subPart, isUIChar ? 1 : OutlineOfWorn);
    }

    /// <summary>With a weapon the arm is held ready for it.</summary>
    public void WearView(SpriteDesign? itemSprite, ItemSubType subType, bool isUIChar)
    {
        CreateSubPart(itemSprite, isUIChar);
        if (subType != ItemSubType.EquipmentWeapon) return;
        ShowActionSprite();
        HangAtHip(subPart!);
    }

    public void DestroySubPart()
    {
        subPart?.Destroy();
        subPart = null;
    }

    public void SetSubPartSortingOrder(int order)
    {
        subPart?.Get<Image>()?.Order = order;
    }

    public void SetSubPartColor(Color color) => SpriteRendererOverride.SetColor(subPart, color);

    /// <summary>Takes something into the hand, by the key of its sprite. What is worn on the part is hidden meanwhile.</summary>
    public void WieldItem(string itemName)
    {
        ShowActionSprite();
        if (!wieldItem.Exists()) wieldItem = Stage.Templates.Create(PictureTemplate, Object);
        wieldItem.Active = true;
        Show(wieldItem, itemName, SpriteManager.GetSpriteByKey(itemName));
        bool flips = Picture is { FlipX: true };
        wieldItem.Get<Image>()!.FlipX = flips;
        if (characterEntity is null or { IsUI: true }) AddOutline(wieldItem, 1);
        float x = (Box.Size.X + wieldItem.Box.Size.X) / 2 - Grip;
        float y = Box.Size.Y * 3 / 4 + 1;
        wieldItem.Box.Position = new(flips ? -x : x, y);
        if (!subPart.Exists()) return;
        SetSubPartColor(default);
        subPart.Box.Position = wieldItem.Box.Position;
        subPart.Box.Rotation = 0;
    }

    public void HideItem() => ShowStandardSprite(HeldAngle);

    public void SetOutlineColor(Color color)
    {
        foreach (SpriteOutline outline in Outlines()) outline.OutlineColor = color;
    }

    public void EnableGoldenEffect(bool enable)
    {
        foreach (SpriteOutline outline in Outlines()) outline.ShowGoldenEffect(enable);
    }

    public void EnableTintWhiteEffect(bool enableEffect)
    {
        foreach (SpriteOutline outline in Outlines()) outline.ShowTintWhiteEffect(enableEffect);
    }

    /// <summary>The outline flashes while the crew member's power is ready.</summary>
    public void SetFlashyEffect(bool enable, Material? material)
    {
        if (Picture is { } picture && material != null) picture.Material = material;
        Object.GetOrAdd<SpriteFlashEffect>().Enabled = enable;
    }

    /// <summary>The outlines of the part and of what it wears and holds.</summary>
    private IEnumerable<SpriteOutline> Outlines()
    {
        if (Object.Get<SpriteOutline>() is { } own) yield return own;
        if (subPart?.Get<SpriteOutline>() is { } worn) yield return worn;
        if (wieldItem?.Get<SpriteOutline>() is { } held) yield return held;
    }

    /// <summary>In menus the outline goes around the figure with all that it wears and holds; in the world only around its body.</summary>
    private void AddOutline(SceneObject thing, float size)
    {
        SpriteOutline outline = thing.GetOrAdd<SpriteOutline>();
        outline.OutlineSize = size;
        if (Object.Get<SpriteOutline>() is not { } own) return;
        outline.OutlineColor = own.OutlineColor;
        outline.ShowGoldenEffect(own.GoldenEffectActive);
    }

    private void TurnSubPart(float degrees)
    {
        if (!subPart.Exists()) return;
        SetSubPartColor(Color.White);
        SetSubPartSortingOrder(AbovePart);
        // The angle is the one that is seen: in a mirrored figure degrees count the other way round.
        subPart.Box.Rotation = Box.ToRoot.GetDeterminant() < 0 ? -degrees : degrees;
        if (degrees != 0) HangAtHip(subPart);
    }

    private static void HangAtHip(SceneObject weapon)
    {
        weapon.Box.Position = hip;
        weapon.Box.Scale = new(ScaleOfWorn);
    }

    private static void Show(SceneObject item, string name, SpriteDesign? sprite)
    {
        item.Name = name;
        Image picture = item.Get<Image>()!;
        picture.Sprite = null;
        picture.SortingLayer = SortingLayer;
        picture.Order = AbovePart;
        picture.SetImageSprite(sprite);
    }
}
