using Orvane.Game.Entities.Crew.Figures;

namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>What the member can do with its turn. Actions on others call back when they have been seen.</summary>
public sealed partial class CharacterAdventureEntity
{
    private const float ActionSeconds = 0.5f, MeleeSeconds = 0.2f;

    public void AdventureAttackAction(GameEntity target, Action? endAction)
    {
        WieldWeapon(resetAction: false);
        bool isMelee = AttackType == CharacterAttackType.Melee;
        if (isMelee) AdventureFigure?.MeleeAttackAtTargetInAdventure(target);
        else AdventureFigure?.FireWeaponAtTargetInAdventure(target, "CharacterShootsLaser");
        if (target is CharacterAdventureEntity other)
        {
            // A shield of glass is gone after one blow.
            if (other.IsInvulnerable) other.InvulnerableCount = 0;
            else if (isMelee) Later(MeleeSeconds, () => Hit(other));
            else Hit(other);
        }
        Later(ActionSeconds, endAction);

        void Hit(CharacterAdventureEntity other) => DealDamage(other, Character?.currentStats.ATK ?? 0, ignoreDefense: false);
    }

    public void AdventureCriticalAttackAction(GameEntity target, Action? endAction)
    {
        WieldWeapon(resetAction: false);
        AdventureFigure?.FireWeaponAtTargetInAdventure(target, "BlasterAnimation_middile");
        if (target is CharacterAdventureEntity other)
        {
            DealDamage(other, AbilityPower, ignoreDefense: false);
            if (AdventureFigure != null) CrewAdventureFigure.ShakeScene();
        }
        Later(ActionSeconds, endAction);
    }

    /// <summary>Gets the special ability ready. For whoever can walk in flames, it begins or ends that walk.</summary>
    public void AdventureChargeAction()
    {
        if (Character?.CharacterDesign?.SpecialAbilityType == SpecialAbilityType.FireWalk) firewalkActivated = !firewalkActivated;
        else charged = true;
        AdventureFigure?.ShowCharge(charged || firewalkActivated);
    }

    /// <summary>The ability is used.</summary>
    public void AdventureAbilityAction()
    {
        charged = false;
        AdventureFigure?.ShowCharge(false);
    }

    /// <summary>The next action comes in half the time.</summary>
    public void AdventureWaitAction() => EndTurn(Math.Max(1, RequiredFramesForAction / 2));

    public void AdventureRestartActionTimer() => EndTurn(0);

    /// <summary>Hits for whole points; the target's defense halves them.</summary>
    public void DealDamage(CharacterAdventureEntity attackedCharacter, double damageDealt, bool ignoreDefense)
    {
        double points = attackedCharacter.defending && !ignoreDefense ? damageDealt / 2 : damageDealt;
        double amount = attackedCharacter.damageReceivedModifier * damageDealtModifier * points * 100;
        if (attackedCharacter.IsAlive) attackedCharacter.Hp -= amount;
        attackedCharacter.AdventureFigure?.FeedbackHit(amount > 0
            ? Math.Round(amount / 100, 1).Written("0.#") : "Miss".Translate());
    }

    private void EndTurn(int progress)
    {
        actionProgress = progress;
        AdventureFigure?.ResetColors();
        TurnEnd();
    }

    /// <summary>Runs the action when the player has seen what came before; at once when nobody looks.</summary>
    private void Later(float seconds, Action? action)
    {
        if (action == null) return;
        if (Object is { IsShown: true } figure) figure.After(seconds, action);
        else action();
    }
}
