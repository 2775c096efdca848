namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    private const float Widest = 60;

    private void ShowAnimations()
    {
        SceneObject tiles = Tiles(new(68, 50)).Object;
        for (int id = 1; AnimationManager.Instance.GetAnimationByID(id) is { } animation; id++)
        {
            SceneObject tile = Stage.Create(animation.Key, tiles);
            Text caption = Stage.Create("caption", tile).Add<Text>();
            caption.Value = animation.Key;
            caption.Font = 8;
            caption.Outline = 1;
            caption.Align = new(0.5f, 0);
            caption.Box.AnchorMin = default;
            caption.Box.AnchorMax = Vector2.One;
            caption.Box.Extent = default;
            caption.Shrinks = true;
            caption.Cuts = true;
            SceneObject picture = AnimationManager.Instance.CreateAnimationObject(animation, "AnimationObject", default, tile, loop: true);
            picture.Box.Offset = new(0, 5);
            picture.Box.Scale = new(Math.Min(1, Widest / picture.Box.Size.X));
        }
    }
}
