namespace Orvane.Game.Home.Rooms;

/// <summary>A room as it is shown in a menu or carried by the pointer, built from its design alone.</summary>
public sealed class RoomTemplate
{
    public required RoomDesign roomDesign;

    /// <summary>All of the view. Whoever asked for it places it.</summary>
    public required SceneObject container;

    /// <summary>The picture of the room itself.</summary>
    public required SceneObject room;

    /// <summary>Takes all effects off the view, so that it looks plain in a menu.</summary>
    public void UnassignMaterials() => Pending.Note();
}
