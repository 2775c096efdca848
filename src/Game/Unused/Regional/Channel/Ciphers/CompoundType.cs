namespace Orvane.Game.Regional.Channel.Ciphers;

/// <summary>How many digits of base 2 a number has that was cut.</summary>
public enum CompoundType
{
    None = 0,
    Eight_Bit = 1,
    Sixteen_Bit = 2,
    ThirtyTwo_Bit = 3,
}
