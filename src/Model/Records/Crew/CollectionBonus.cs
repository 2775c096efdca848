namespace Orvane.Model.Records.Crew;

/// <summary>What a collection of crew grants its members in a battle.</summary>
public sealed partial class CollectionBonus
{
    /// <summary>In percent.</summary>
    public int activationChance { get; set; }

    public double enhancementValue { get; set; }
    public int usesRemaining { get; set; }
    public int cooldownTime { get; set; }

    public void Reset() => (activationChance, enhancementValue, usesRemaining, cooldownTime) = (0, 0, 0, 0);
}
