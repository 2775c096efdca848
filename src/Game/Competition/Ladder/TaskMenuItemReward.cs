namespace Orvane.Game.Competition.Ladder;

/// <summary>One reward of a task.</summary>
public sealed class TaskMenuItemReward : Component
{
    public void SetReward(OvResourceGroup newReward) => Pending.Note();
}
