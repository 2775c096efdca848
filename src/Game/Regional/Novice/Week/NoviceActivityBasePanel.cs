namespace Orvane.Game.Regional.Novice.Week;

/// <summary>
/// The page of one of the activities. Its window shows it once the player's state is there; what it tells follows that state.
/// </summary>
public abstract class NoviceActivityBasePanel : Component
{
    protected static NoviceActivityManager Week => NoviceActivityManager.Instance;
}
