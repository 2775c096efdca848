namespace Orvane.Game.Regional.Channel.Ciphers;

/// <summary>Cuts a number into two that say nothing alone: each holds one half of its digits, and chance the other.</summary>
public static class CompoundMath
{
    private const int Byte = 256, Short = 32768;

    /// <summary>Nothing is left of numbers below 1.</summary>
    public static void GenerateAB(int m, out CompoundNumber a, out CompoundNumber b)
    {
        CompoundType type = m switch
        {
            < 1 => CompoundType.None,
            < Byte => CompoundType.Eight_Bit,
            < Short => CompoundType.Sixteen_Bit,
            _ => CompoundType.ThirtyTwo_Bit,
        };
        (int high, int low) = HalvesOf(type);
        a = new(type, m & high | Chance() & low);
        b = new(type, Chance() & high | m & low);
    }

    public static int SyntheticAB(CompoundNumber a, CompoundNumber b)
    {
        (int high, int low) = HalvesOf(a.Type);
        return a.Number & high | b.Number & low;
    }

    private static (int High, int Low) HalvesOf(CompoundType type) => type switch
    {
        CompoundType.Eight_Bit => (0xF0, 0x0F),
        CompoundType.Sixteen_Bit => (0xFF00, 0xFF),
        CompoundType.ThirtyTwo_Bit => (~0xFFFF, 0xFFFF),
        _ => (0, 0),
    };

    private static int Chance() => Random.Shared.Next(int.MinValue, int.MaxValue);
}
