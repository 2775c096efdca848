namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>What an ability does to a crew member of an adventure for some turns or frames.</summary>
public sealed class AdventureAbilityModifiers
{
    /// <summary>The modifier helps the one who has it.</summary>
    public bool positive;

    public SpecialAbilityType abilityType;

    /// <summary>The modifier ends after <see cref="framesRemaining"/>, otherwise after <see cref="turnsLeft"/>.</summary>
    public bool useFramesDuration;

    public int framesRemaining, turnsLeft;

    /// <summary>Frames that each action takes longer.</summary>
    public int frameModifier;

    // Factors: of the speed, of the damage dealt and of the damage taken.
    public double speedModifier = 1, damageModifier = 1, defenseModifier = 1;

    /// <summary>How many hundredths of a hit point are lost at the end of each turn.</summary>
    public double damageReceived;

    /// <summary>What shows it; it goes with the modifier.</summary>
    public SceneObject? effectObject;
}
