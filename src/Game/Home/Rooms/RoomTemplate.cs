using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Home.Rooms;

/// <summary>A room as it is shown in a menu or carried by the pointer, built from its design alone.</summary>
public sealed partial class RoomTemplate
{
    public required RoomDesign roomDesign;

    /// <summary>All of the view. Whoever asked for it places it.</summary>
    public required SceneObject container;

    /// <summary>What the room is made of.</summary>
    public required RoomUIEntity view;

    /// <summary>The picture of the room itself.</summary>
    public SceneObject room => view.Object!;
    public SceneObject? frame => view.Figure!.frame;
    public int rows => roomDesign.Rows;

    /// <summary>Shows it alone in a frame of a menu, as large as it fits, with whole pixels if it can.</summary>
    public void PlaceIn(SceneObject frame)
    {
        SharedManager.Instance.DestroyAllChildObjects(frame);
        container.MoveTo(frame);
        Vector2 room = frame.Box.Size / container.Box.Size;
        float scale = Math.Min(room.X, room.Y);
        container.Box.Position = default;
        container.Box.Scale = new(scale > 1 ? MathF.Floor(scale) : scale);
        container.AcceptsPointer = false;
        // Its name is read beside the frame; on the picture it would cover half of that.
        Band?.Active = false;
        UnassignMaterials();
    }

    /// <summary>Puts the name above the picture, instead of covering half of it.</summary>
    public void LiftName()
    {
        if (Band is not { } band) return;
        band.Box.Position += new Vector2(0, band.Box.Size.Y);
        view.Figure!.frameBarContainer?.Active = false;
    }

    /// <summary>The sign, name and power along its upper edge.</summary>
    private SceneObject? Band => view.Figure!.logo?.Parent;

    /// <summary>Takes all effects off the view, so that it looks plain in a menu.</summary>
    public void UnassignMaterials()
    {
        foreach (Image picture in container.GetAllBelow<Image>()) picture.Material = null;
    }
}
