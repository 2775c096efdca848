namespace Orvane.Game.Entities;

/// <summary>
/// Short ways to build in code what stands in the world. Each part lies on the middle of the one above it. In menus the same parts
/// are drawn in the order in which they were added.
/// </summary>
internal static class WorldParts
{
    private const float SmallFont = 8, RisingHeight = 18, RisingSeconds = 1, JoltSeconds = 0.25f;

    extension(SceneObject parent)
    {
        public SceneObject AddPart(string name, Vector2 size = default)
        {
            SceneObject part = parent.Stage.Create(name, parent);
            part.Layer = parent.Layer;
            part.Box.Size = size;
            return part;
        }

        /// <summary>A picture in its own size, which lets the pointer pass.</summary>
        public Image AddPicture(string name, SpriteDesign? sprite, string sortingLayer, int order = 0)
        {
            Image picture = parent.AddPart(name, sprite == null ? default : new(sprite.Width, sprite.Height)).Add<Image>();
            picture.Mode = ImageMode.Simple;
            picture.SortingLayer = sortingLayer;
            picture.Order = order;
            picture.BlocksPointer = false;
            picture.Show(sprite);
            return picture;
        }

        /// <summary>Adds a picture that is stretched to a size, with its borders as they are.</summary>
        public Image AddFrame(string name, SpriteDesign? sprite, Vector2 size, string sortingLayer, int order = 0)
        {
            Image picture = parent.AddPicture(name, sprite, sortingLayer, order);
            picture.Mode = ImageMode.Sliced;
            picture.Box.Size = size;
            return picture;
        }

        /// <summary>A colored rectangle, which lets the pointer pass.</summary>
        public SceneObject AddPlane(string name, Vector2 size, Color color, string sortingLayer = SortingLayers.Default, int order = 0)
        {
            Image plane = parent.AddPart(name, size).Add<Image>();
            plane.Color = color;
            plane.SortingLayer = sortingLayer;
            plane.Order = order;
            plane.BlocksPointer = false;
            return plane.Object;
        }

        /// <summary>A few letters that rise from a place in the world and are gone.</summary>
        public void ShowRisingText(string value, Color color, Vector2 worldPosition)
        {
            Text text = parent.AddText("Rising", new(80, 12), "Text");
            text.Value = value;
            text.Color = color;
            text.Outline = 1;
            text.Box.WorldPosition = worldPosition;
            SceneObject item = text.Object;
            item.Move(text.Box.Position + new Vector2(0, RisingHeight), RisingSeconds).With(Ease.Out).Then(item.Destroy);
            item.Fade(0, RisingSeconds / 3).After(RisingSeconds * 2 / 3);
        }

        /// <summary>The figure trembles for a moment, as after a hit.</summary>
        public void Jolt(float reach = 2)
        {
            Vector2 rest = parent.Box.Offset;
            parent.Stage.Tweens.Change(parent, JoltSeconds,
                share => parent.Box.Offset = rest + new Vector2(MathF.Round(MathF.Sin(share * MathF.Tau * 3) * reach * (1 - share)), 0));
        }

        /// <summary>All words in the world are written in the one size that can be read there.</summary>
        public Text AddText(string name, Vector2 size, string sortingLayer, int order = 0)
        {
            Text text = parent.AddPart(name, size).Add<Text>();
            text.Font = SmallFont;
            text.SortingLayer = sortingLayer;
            text.Order = order;
            text.Align = new(0.5f);
            return text;
        }
    }

    /// <summary>Shows a sprite, or nothing at all: an image without one would be a colored plane.</summary>
    public static void Show(this Image picture, SpriteDesign? sprite) =>
        picture.Sprite = (sprite ?? SpriteManager.GetSpriteByKey("blankPixel"))?.EngineSprite;
}
