namespace Orvane.Game.Engine.Core.Collections;

/// <summary>Amounts by key, and what they are together.</summary>
public sealed class SumDictionary<TKey> : Dictionary<TKey, decimal> where TKey : notnull
{
    public decimal TotalSum => Values.Sum();
}
