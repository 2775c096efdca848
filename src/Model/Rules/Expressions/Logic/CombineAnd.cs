namespace Orvane.Model.Rules.Expressions.Logic;

/// <summary>Asks in order, up to the first that doesn't hold.</summary>
public sealed class CombineAnd(IReadOnlyList<ILogicResult> inputs) : ILogicResult
{
    public bool GetResult() => inputs.All(input => input.GetResult());
}
