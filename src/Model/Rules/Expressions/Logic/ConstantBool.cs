namespace Orvane.Model.Rules.Expressions.Logic;

public sealed class ConstantBool(bool constantValue) : ILogicResult
{
    public bool GetResult() => constantValue;
}
