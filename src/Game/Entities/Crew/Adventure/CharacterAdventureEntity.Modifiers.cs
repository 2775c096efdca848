namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>What abilities and fire do to the member for some time.</summary>
public sealed partial class CharacterAdventureEntity
{
    private const int FramesOfFire = 20, FireDamage = 50;
    private const double SmallestFactor = 0.01;

    /// <summary>The modifiers of abilities, at most one of each.</summary>
    private readonly List<AdventureAbilityModifiers> abilityModifiers = [];

    private int fireCounter;

    /// <summary>Frames of fire that are left.</summary>
    public int fireLength;

    // All modifiers together.
    public int frameModifier;
    public double speedModifier = 1, damageDealtModifier = 1, damageReceivedModifier = 1;

    public IReadOnlyList<AdventureAbilityModifiers> AbilityModifiers => abilityModifiers;

    /// <summary>Takes the place of what the same ability did before.</summary>
    public void AddAbilityModifier(AdventureAbilityModifiers newAbilityModifier)
    {
        int known = abilityModifiers.FindIndex(modifier => modifier.abilityType == newAbilityModifier.abilityType);
        if (known < 0) abilityModifiers.Add(newAbilityModifier);
        else
        {
            abilityModifiers[known].effectObject?.Destroy();
            abilityModifiers[known] = newAbilityModifier;
        }
        RecalculateModifiers();
    }

    /// <summary>Ends all that help, or all that harm.</summary>
    public void ClearAbilityModifiers(bool positive) => EndModifiers(modifier => modifier.positive == positive);

    public void TurnEnd()
    {
        foreach (AdventureAbilityModifiers modifier in abilityModifiers.ToArray())
        {
            TakeBurnDamage(modifier.damageReceived);
            if (!modifier.useFramesDuration) modifier.turnsLeft--;
        }
        EndModifiers(modifier => modifier is { useFramesDuration: false, turnsLeft: <= 0 });
    }

    /// <summary>Fire hurts again and again until it is out.</summary>
    public override void PassiveStatusCheck()
    {
        if (fireLength < 1)
        {
            AdventureFigure?.PutOutFlames();
            return;
        }
        fireLength--;
        if (++fireCounter < FramesOfFire) return;
        fireCounter = 0;
        TakeFireDamage(FireDamage);
    }

    private void TakeFireDamage(int damage)
    {
        if (!IsAlive || IsInvulnerable || IsPhaseShifted || Character is not { } record) return;
        Hp -= (100 - (int)record.currentStats.RST) * damage / 100;
    }

    private void TakeBurnDamage(double damage)
    {
        if (!IsAlive || damage <= 0) return;
        Hp -= damage;
        AdventureFigure?.ShowBurn();
    }

    /// <summary>The factors of what has run out work on until they are counted anew, as a rule at the end of the member's turn.</summary>
    private void CountModifierFrames()
    {
        foreach (AdventureAbilityModifiers modifier in abilityModifiers)
            if (modifier.useFramesDuration) modifier.framesRemaining--;
        Remove(static modifier => modifier is { useFramesDuration: true, framesRemaining: < 0 });
    }

    private void EndModifiers(Predicate<AdventureAbilityModifiers> isOver)
    {
        Remove(isOver);
        RecalculateModifiers();
    }

    private void Remove(Predicate<AdventureAbilityModifiers> isOver)
    {
        foreach (AdventureAbilityModifiers modifier in abilityModifiers)
            if (isOver(modifier)) modifier.effectObject?.Destroy();
        abilityModifiers.RemoveAll(isOver);
    }

    private void RecalculateModifiers()
    {
        frameModifier = 0;
        speedModifier = 1;
        damageDealtModifier = 1;
        damageReceivedModifier = 1;
        foreach (AdventureAbilityModifiers modifier in abilityModifiers)
        {
            frameModifier += modifier.frameModifier;
            speedModifier = Math.Max(SmallestFactor, speedModifier * modifier.speedModifier);
            damageDealtModifier = Math.Max(SmallestFactor, damageDealtModifier * modifier.damageModifier);
            damageReceivedModifier = Math.Max(SmallestFactor, damageReceivedModifier * modifier.defenseModifier);
        }
    }
}
