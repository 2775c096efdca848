using Orvane.Model.Rules.Expressions.Logic;
using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions;

/// <summary>A value that is a number or a truth, and can be read as either.</summary>
public class ValueProvider : ILogicResult, INumberProvider
{
    private ILogicResult? logic;
    private INumberProvider? number;

    public bool IsSet => logic != null || number != null;

    public double GetNumber() => number?.GetNumber() ?? (GetResult() ? 1 : 0);

    public bool GetResult() => logic?.GetResult() ?? number?.GetNumber() > 0;

    public void Set(bool value)
    {
        logic = new ConstantBool(value);
        number = null;
    }

    public void Set(double value)
    {
        logic = null;
        number = new ConstantNumber(value);
    }

    public void Set(Func<bool> callback)
    {
        logic = new DelegateBool(callback);
        number = null;
    }

    public void Set(Func<double> callback)
    {
        logic = null;
        number = new DelegateNumber(callback);
    }
}
