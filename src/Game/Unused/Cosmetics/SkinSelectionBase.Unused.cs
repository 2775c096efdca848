/*
 * Gives the id of the skin held, or 0 without one.
 */
namespace Orvane.Game.Cosmetics;

public abstract partial class SkinSelectionBase
{
    public int SkinId => skin?.SkinId ?? 0;
}
