using Orvane.Game.Engine.Core.Collections;

namespace Orvane.Game.Home.Menus.Rooms.Trees;

/// <summary>A room, and those that come from it.</summary>
public sealed class RoomDesignGenericTree : GenericTree<RoomDesignGenericTree>
{
    public RoomDesignGenericTree(RoomDesign roomDesign, bool parentChildLink)
    {
        this.roomDesign = roomDesign;
        this.parentChildLink = parentChildLink;
    }

    public RoomDesign roomDesign { get; }
}
