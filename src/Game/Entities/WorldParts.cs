namespace Orvane.Game.Entities;

/// <summary>
/// Short ways to build in code what stands in the world. Each part lies on the middle of the one above it. In menus the same parts
/// are drawn in the order in which they were added.
/// </summary>
internal static class WorldParts
{
    extension(SceneObject parent)
    {
        /// <summary>Does something after some time, unless the object has gone by then.</summary>
        public Tween After(float seconds, Action action) => parent.Stage.Tweens.Change(parent, seconds, static _ => { }).Then(action);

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
            (picture.Mode, picture.SortingLayer, picture.Order, picture.BlocksPointer) = (ImageMode.Simple, sortingLayer, order, false);
            picture.Show(sprite);
            return picture;
        }

        /// <summary>The same stretched to a size, with the borders as they are.</summary>
        public Image AddFrame(string name, SpriteDesign? sprite, Vector2 size, string sortingLayer, int order = 0)
        {
            Image picture = parent.AddPicture(name, sprite, sortingLayer, order);
            (picture.Mode, picture.Box.Size) = (ImageMode.Sliced, size);
            return picture;
        }

        public Text AddText(string name, float font, Vector2 size, string sortingLayer, int order = 0)
        {
            Text text = parent.AddPart(name, size).Add<Text>();
            (text.Font, text.SortingLayer, text.Order, text.Align) = (font, sortingLayer, order, new(0.5f));
            return text;
        }
    }

    /// <summary>Shows a sprite, or nothing at all: an image without one would be a coloured plane.</summary>
    public static void Show(this Image picture, SpriteDesign? sprite)
    {
        picture.Sprite = sprite?.EngineSprite;
        picture.Enabled = sprite != null;
    }
}
