namespace Orvane.Model.Records.Ship;

public sealed partial class OvMainRoom : RoomManufactureInterface;
