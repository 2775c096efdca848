/*
 * Reads "Rooms" into whichever OvRoom class T names; the base class holds the list.
 */
namespace Orvane.Model.Records.Ship;

[Wire("Rooms")]
public sealed class RoomContainer<T> : RecordContainer<RoomContainer<T>, T> where T : OvRoom, new()
{
    public List<T> rooms => Records;
}
