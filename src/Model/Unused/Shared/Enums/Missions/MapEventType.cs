/*
 * Has a single value, None, which is also the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum MapEventType
{
    None,
}
