/*
 * Pins BattleManager.DodgeFormula to exact results, compared without tolerance.
 */
using Orvane.Game.Battle.Service;

namespace Orvane.Game.Tests.Battle.Service;

public sealed class EvasionTests
{
    /// <summary>
    /// Zero loss keeps 30, losses of 0.05 and 0.1 both give 90, and negatives stay negative.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 30)]
    [InlineData(50, 0.9, 5)]
    [InlineData(100, 0.05, 90)]
    [InlineData(100, 0.1, 90)]
    [InlineData(100, 0.9, 9)]
    [InlineData(-10, 0.9, -2)]
    public void Much_evasion_brings_less_and_less(double total, double loss, double counted) =>
        Assert.Equal(counted, BattleManager.DodgeFormula(total, loss));
}
