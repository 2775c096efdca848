/*
 * The menu counts as open while its object is active.
 */
namespace Orvane.Game.Settings.Options;

public sealed partial class EscapeMenu
{
    public bool IsOpen() => Object.Active;
}
