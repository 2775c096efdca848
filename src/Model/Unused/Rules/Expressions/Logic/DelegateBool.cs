namespace Orvane.Model.Rules.Expressions.Logic;

/// <summary>Asked anew each time.</summary>
public sealed class DelegateBool(Func<bool> callback) : ILogicResult
{
    public bool GetResult() => callback();
}
