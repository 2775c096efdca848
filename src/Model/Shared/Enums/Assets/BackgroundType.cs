/*
 * Tells where a background belongs; Both covers Main and Battle.
 */
namespace Orvane.Model.Shared.Enums;

public enum BackgroundType
{
    Main,
    Battle,
    Both,
    Special,
}
