using Orvane.Game.Battle.Service;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>How much evasion some engines have together.</summary>
public sealed class DodgeTester : Component
{
    public List<double> dodgeValue = [];

    /// <summary>What each further point is worth of the one before it.</summary>
    public double modifier = 0.9;

    public void TestDodge() => OvsDebug.LogWarning($"{Math.Floor(BattleManager.DodgeFormula(dodgeValue.Sum(), 1 - modifier))}");
}
