/*
 * The dialog counts as open while its object is active.
 */
namespace Orvane.Game.Settings.Account;

public sealed partial class ConsentDialogPanel
{
    public bool IsOpen() => Object.Active;
}
