namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>What the member can do with its turn. Actions on others call back when they have been seen.</summary>
public sealed partial class CharacterAdventureEntity
{
    public void AdventureAttackAction(GameEntity target, Action? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public void AdventureCriticalAttackAction(GameEntity target, Action? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    /// <summary>Gets the special ability ready.</summary>
    public void AdventureChargeAction() => Pending.Note();

    /// <summary>The ability is used.</summary>
    public void AdventureAbilityAction() => Pending.Note();

    /// <summary>The next action comes in half the time.</summary>
    public void AdventureWaitAction() => Pending.Note();

    public void AdventureRestartActionTimer() => Pending.Note();
}
