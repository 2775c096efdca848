/*
 * Takes the object's active flag as the answer to whether the panel is open.
 */
namespace Orvane.Game.Engine.Popups.Panels;

public sealed partial class WaitPanel
{
    public bool IsOpen() => Object.Active;
}
