/*
 * Fills the stage with a grid that has one tile for each animation, holding its key as a caption
 * and its picture playing in a loop.
 */
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Gallery;

public sealed partial class VisualsGallery
{
    /// <summary>
    /// A picture wider than this is scaled down: 120 gives 0.5, while 40 keeps its size.
    /// </summary>
    private const float Widest = 60;

    private void ShowAnimations()
    {
        SceneObject tiles = Tiles(new(68, 50)).Object;
        // Ids count up from 1 and the first one without an animation ends the loop, so animations
        // behind a gap are not shown.
        for (int id = 1; AnimationManager.Instance.GetAnimationByID(id) is { } animation; id++)
        {
            SceneObject tile = Stage.Create(animation.Key, tiles);
            Text caption = Stage.Create("caption", tile).Add<Text>();
            (caption.Value, caption.Font, caption.Outline, caption.Align) = (animation.Key, 8, 1, new(0.5f, 0));
            (caption.Box.AnchorMin, caption.Box.AnchorMax, caption.Box.Extent, caption.Shrinks, caption.Cuts) = (default, Vector2.One, default, true, true);
            SceneObject picture = AnimationManager.Instance.CreateAnimationObject(animation, "AnimationObject", default, tile, loop: true);
            (picture.Box.Offset, picture.Box.Scale) = (new(0, 5), new(Math.Min(1, Widest / picture.Box.Size.X)));
        }
    }
}
