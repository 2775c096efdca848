namespace Orvane.Model.Shared.Enums;

public static class EnhancementTypes
{
    /// <summary>The values that all crew have, in the order of their numbers. All other kinds are what an ability does.</summary>
    public static readonly EnhancementType[] Stats = [.. Enum.GetValues<EnhancementType>().Where(IsStat)];

    public static bool IsStat(this EnhancementType type) => type is >= EnhancementType.Hp and <= EnhancementType.FireResistance;
}
