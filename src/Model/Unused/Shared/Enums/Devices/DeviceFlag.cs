/*
 * Combines as bits; a flag after Guid needs the next bit, 2.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum DeviceFlag
{
    None,
    Guid = 1 << 0,
}
