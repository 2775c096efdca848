namespace Orvane.Model.Rules.Expressions;

/// <summary>A part of an expression that holds or doesn't.</summary>
public interface ILogicResult
{
    bool GetResult();
}

/// <summary>Asks in order, up to the first that doesn't hold.</summary>
public sealed class CombineAnd(IReadOnlyList<ILogicResult> inputs) : ILogicResult
{
    public bool GetResult() => inputs.All(input => input.GetResult());
}

/// <summary>Asks in order, up to the first that holds.</summary>
public sealed class CombineOr(IReadOnlyList<ILogicResult> inputs) : ILogicResult
{
    public bool GetResult() => inputs.Any(input => input.GetResult());
}

/// <summary>Holds when an odd number of parts does.</summary>
public sealed class CombineXor(IReadOnlyList<ILogicResult> inputs) : ILogicResult
{
    public bool GetResult() => inputs.Count(input => input.GetResult()) % 2 == 1;
}

public sealed class CombineNot(ILogicResult input) : ILogicResult
{
    public bool GetResult() => !input.GetResult();
}

public abstract class CompareStatement(INumberProvider op1, INumberProvider op2) : ILogicResult
{
    public bool GetResult() => Compare(op1.GetNumber(), op2.GetNumber());

    protected abstract bool Compare(double a, double b);
}

public sealed class CompareEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a == b;
}

public sealed class CompareNotEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a != b;
}

public sealed class CompareGreater(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a > b;
}

public sealed class CompareGreaterOrEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a >= b;
}

public sealed class CompareLower(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a < b;
}

public sealed class CompareLowerOrEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a <= b;
}

public sealed class ConstantBool(bool constantValue) : ILogicResult
{
    public bool GetResult() => constantValue;
}

/// <summary>Asked anew each time.</summary>
public sealed class DelegateBool(Func<bool> callback) : ILogicResult
{
    public bool GetResult() => callback();
}

public sealed class NumberToBool(INumberProvider val) : ILogicResult
{
    public bool GetResult() => val.GetNumber() > 0;
}
