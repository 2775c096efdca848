/*
 * Selects the kind of design in GetDesignsRequestApi and SendDesignRequestApi.
 */
namespace Orvane.Model.Shared.Enums;

public enum OvsAdminDesignType
{
    None,
    ItemDesign,
    RoomDesign,
    CharacterDesign,
}
