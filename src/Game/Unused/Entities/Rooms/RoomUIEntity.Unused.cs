/*
 * Switches the copies that make up a room's stack effect on or off together.
 */
namespace Orvane.Game.Entities.Rooms;

public sealed partial class RoomUIEntity
{
    public void EnableStackEffect(bool enable)
    {
        foreach (SceneObject copy in stackRooms) copy.Active = enable;
    }
}
