namespace Orvane.Model.Rules.Expressions.Logic;

/// <summary>Asks in order, up to the first that holds.</summary>
public sealed class CombineOr(IReadOnlyList<ILogicResult> inputs) : ILogicResult
{
    public bool GetResult() => inputs.Any(input => input.GetResult());
}
