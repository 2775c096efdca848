/*
 * Marks collection designs with bits; Hidden is the single one.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum CollectionDesignFlag
{
    None,
    Hidden = 1 << 0,
}
