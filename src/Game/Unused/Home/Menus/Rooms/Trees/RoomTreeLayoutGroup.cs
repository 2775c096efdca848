using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Home.Menus.Rooms.Trees;

/// <summary>Gives each node of a tree the picture of its room, all at one place.</summary>
public sealed class RoomTreeLayoutGroup : TreeLayoutGroup<RoomDesignGenericTree>
{
    public void LayoutTree(RoomDesignGenericTree? list)
    {
        SharedManager.Instance.DestroyAllChildObjects(Object);
        list?.TraverseDFS(node =>
        {
            RoomDesign design = node.roomDesign;
            SceneObject picture = RoomManager.Instance.CreateRoomTemplate(design, My.Ship, ghostRoom: false,
                null, isUI: false).container;
            picture.MoveTo(Object);
            picture.Name = $"Tree-{node.depth}-{design.RoomName}-lvl{design.Level}";
            picture.Box.Scale = Vector2.One;
            picture.Box.Position = default;
            node.nodeSceneObject = picture;
        });
    }
}
