using Orvane.Model.Rules.Expressions.Logic;
using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions;

/// <summary>A number that also counts as a truth: whatever is above 0 holds.</summary>
public partial class ValueProvider : ILogicResult, INumberProvider
{
    private INumberProvider? number;

    public bool IsSet => number != null;

    public double GetNumber() => number?.GetNumber() ?? 0;

    public bool GetResult() => GetNumber() > 0;

    public void Set(double value) => number = new ConstantNumber(value);
}
