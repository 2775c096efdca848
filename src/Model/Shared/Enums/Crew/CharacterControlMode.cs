/*
 * Tells whether characters are steered by tapping, dragging or neither.
 */
namespace Orvane.Model.Shared.Enums;

public enum CharacterControlMode
{
    None,
    Tap,
    Drag,
}
