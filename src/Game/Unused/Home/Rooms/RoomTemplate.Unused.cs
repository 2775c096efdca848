/*
 * Destroys the container that the template holds.
 */
namespace Orvane.Game.Home.Rooms;

public sealed partial class RoomTemplate
{
    public void DestroyAll() => container.Destroy();
}
