using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions.Logic;

public sealed class NumberToBool(INumberProvider val) : ILogicResult
{
    public bool GetResult() => val.GetNumber() > 0;
}
