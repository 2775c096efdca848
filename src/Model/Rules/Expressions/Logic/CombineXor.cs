namespace Orvane.Model.Rules.Expressions.Logic;

/// <summary>Holds when an odd number of parts does.</summary>
public sealed class CombineXor(IReadOnlyList<ILogicResult> inputs) : ILogicResult
{
    public bool GetResult() => inputs.Count(input => input.GetResult()) % 2 == 1;
}
