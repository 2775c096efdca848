namespace Orvane.Model.Rules.Expressions;

/// <summary>A value that is a number or a truth, and can be read as either.</summary>
public class ValueProvider : ILogicResult, INumberProvider
{
    private ILogicResult? logic;
    private INumberProvider? number;

    public bool IsSet => logic != null || number != null;

    public double GetNumber() => number?.GetNumber() ?? (GetResult() ? 1 : 0);

    public bool GetResult() => logic?.GetResult() ?? number?.GetNumber() > 0;

    public void Set(bool value) => (logic, number) = (new ConstantBool(value), null);

    public void Set(double value) => (logic, number) = (null, new ConstantNumber(value));

    public void Set(Func<bool> callback) => (logic, number) = (new DelegateBool(callback), null);

    public void Set(Func<double> callback) => (logic, number) = (null, new DelegateNumber(callback));
}
