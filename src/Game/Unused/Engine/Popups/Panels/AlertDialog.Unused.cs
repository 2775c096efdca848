/*
 * Takes the object's active flag as the answer to whether the dialog is open.
 */
namespace Orvane.Game.Engine.Popups.Panels;

public sealed partial class AlertDialog
{
    public bool IsOpen() => Object.Active;
}
