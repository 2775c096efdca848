using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Home.Entities;

/// <summary>Something that a room has made and the player may collect.</summary>
public class ItemMainEntity : ItemEntity
{
    private const float LyingSeconds = 10, FadeSeconds = 1, DigitHeight = 7;

    public virtual void CollectResources(bool updateItems = true) { }

    /// <summary>Nobody can take the pickup twice.</summary>
    protected void Lock()
    {
        if (Object is { } picture)
        {
            picture.Interactable = false;
            picture.AcceptsPointer = false;
        }
    }

    /// <summary>Throws out what was in it, one beside the other, and lies open for a while.</summary>
    protected void Open(string spriteKey, IEnumerable<OvResourceGroup> content)
    {
        if (Object is not { } crate) return;
        SoundManager.Instance.PlaySoundAt("Reload.ogg", crate.Box.WorldPosition);
        crate.SetImageSprite(SpriteManager.GetSpriteByKey(spriteKey));
        // What lies in it is there to be read, not pale like what can't be pressed.
        crate.Interactable = true;
        if (sourceRoom?.shipEntity?.Figure?.innerLayer is { } layer && layer.Exists()) crate.MoveTo(layer, keepsWorldPlace: true);
        List<(SceneObject Icon, float Width)> things = [];
        foreach (OvResourceGroup entry in content)
        {
            SpriteDesign? sprite = entry.GetSpriteForReward();
            SceneObject icon = crate.AddPicture("SalvageItem", sprite, "Text").Object;
            icon.Box.Scale = new(0.5f);
            Text count = icon.AddText("Count", new(40, 10), "Text", 1);
            count.Value = entry.quantity.ToWholeString();
            count.Outline = 1;
            count.Box.Scale = new(2);
            count.Box.Position = new(0, -(sprite?.Height ?? 0) / 2 - DigitHeight);
            things.Add((icon, Math.Max((sprite?.Width ?? 0) / 2f, ((IContent)count).Measure(0).Preferred) + 2));
        }
        float edge = -things.Sum(static thing => thing.Width) / 2;
        foreach ((SceneObject icon, float width) in things)
        {
            icon.Move(new(edge + width / 2, (float)Grid.GRID_WIDTH / 2), 0.1f);
            edge += width;
        }
        crate.Fade(0, FadeSeconds).After(LyingSeconds).Then(crate.Destroy);
    }
}
