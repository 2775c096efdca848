namespace Orvane.Model.Shared.Enums;

public enum RoomSpriteType
{
    Interior,
    Exterior,
    InteriorDestroyed,
    ExteriorDestroyed,
    InteriorActivate,
    ExteriorActivate,
    Loading,
}
