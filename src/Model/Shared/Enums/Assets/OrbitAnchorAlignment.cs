/*
 * Names the anchor points of an orbit: center, sides and corners.
 */
namespace Orvane.Model.Shared.Enums;

public enum OrbitAnchorAlignment
{
    None,
    Center,
    Top,
    Bottom,
    Left,
    Right,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,
}
