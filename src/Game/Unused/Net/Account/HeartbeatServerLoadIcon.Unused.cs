/*
 * Shows or hides the icon through its scene object's Active flag.
 */
namespace Orvane.Game.Net.Account;

public sealed partial class HeartbeatServerLoadIcon
{
    public void SetActiveState(bool state) => Object.Active = state;
}
