using System.Globalization;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>How far a decimal is from what the processor makes of it.</summary>
public sealed class FloatingPointTester : Component
{
    public decimal value;

    public void Test() =>
        OvsDebug.Log(string.Create(CultureInfo.InvariantCulture, $"Floating Point Result for {value}: {(double)value:R}"));
}
