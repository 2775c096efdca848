using Orvane.Model.Rules.Expressions.Logic;

namespace Orvane.Model.Rules.Expressions.Numbers;

public sealed class BoolToNumber(ILogicResult val) : INumberProvider
{
    public double GetNumber() => val.GetResult() ? 1 : 0;
}
