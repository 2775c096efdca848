using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Home.Rooms;

/// <summary>A room as it is shown in a menu or carried by the pointer, built from its design alone.</summary>
public sealed class RoomTemplate
{
    public required RoomDesign roomDesign;

    /// <summary>All of the view. Whoever asked for it places it.</summary>
    public required SceneObject container;

    /// <summary>What the room is made of.</summary>
    public required RoomUIEntity view;

    /// <summary>The picture of the room itself.</summary>
    public SceneObject room => view.Object!;

    public SceneObject?[] door => view.Figure!.door;
    public SceneObject? frame => view.Figure!.frame;
    public SpriteDesign? exteriorSprite => view.Figure!.exteriorSprite;
    public int rows => roomDesign.Rows;
    public int columns => roomDesign.Columns;

    /// <summary>Shows it alone in a frame of a menu, as large as it fits, with whole pixels if it can.</summary>
    public void PlaceIn(SceneObject frame)
    {
        SharedManager.Instance.DestroyAllChildObjects(frame);
        container.MoveTo(frame);
        Vector2 room = frame.Box.Size / container.Box.Size;
        float scale = Math.Min(room.X, room.Y);
        (container.Box.Position, container.Box.Scale) = (default, new(scale > 1 ? MathF.Floor(scale) : scale));
        container.AcceptsPointer = false;
        UnassignMaterials();
    }

    public void DestroyAll() => container.Destroy();

    /// <summary>Takes all effects off the view, so that it looks plain in a menu.</summary>
    public void UnassignMaterials()
    {
        foreach (Image picture in container.GetAllBelow<Image>()) picture.Material = null;
    }
}
