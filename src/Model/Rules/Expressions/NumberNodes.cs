namespace Orvane.Model.Rules.Expressions;

/// <summary>A part of an expression that is a number.</summary>
public interface INumberProvider
{
    double GetNumber();
}

/// <summary>A sum. One within another becomes part of it.</summary>
public sealed class OperationAdd(IEnumerable<INumberProvider> parts) : INumberProvider
{
    private readonly INumberProvider[] inputs = [.. parts.SelectMany(part => part is OperationAdd sum ? sum.inputs : [part])];

    public double GetNumber() => inputs.Sum(input => input.GetNumber());
}

/// <summary>A product. One within another becomes part of it.</summary>
public sealed class OperationProduct(IEnumerable<INumberProvider> parts) : INumberProvider
{
    private readonly INumberProvider[] inputs = [.. parts.SelectMany(part => part is OperationProduct product ? product.inputs : [part])];

    public double GetNumber() => inputs.Aggregate(1.0, (product, input) => product * input.GetNumber());
}

public sealed class OperationNegate(INumberProvider input) : INumberProvider
{
    public double GetNumber() => -input.GetNumber();
}

public sealed class OperationReciprocal(INumberProvider input) : INumberProvider
{
    public double GetNumber() => 1 / input.GetNumber();
}

public sealed class OperationPower(INumberProvider value, INumberProvider power) : INumberProvider
{
    public double GetNumber() => Math.Pow(value.GetNumber(), power.GetNumber());
}

public sealed class CustomFunction(Func<ParameterList, double> function, ParameterList parameters) : INumberProvider
{
    public double GetNumber() => function(parameters);
}

/// <summary>What a function is given. One that is missing reads as 0; as a number, the list is its first.</summary>
public sealed class ParameterList(IReadOnlyList<INumberProvider> inputs) : INumberProvider
{
    public double this[int index] => Exists(index) ? inputs[index].GetNumber() : 0;

    public bool Exists(int index) => index >= 0 && index < inputs.Count;

    public double GetNumber() => this[0];
}

public sealed class ConstantNumber(double constantValue) : INumberProvider
{
    public double GetNumber() => constantValue;
}

/// <summary>Asked anew each time.</summary>
public sealed class DelegateNumber(Func<double> callback) : INumberProvider
{
    public double GetNumber() => callback();
}

public sealed class BoolToNumber(ILogicResult val) : INumberProvider
{
    public double GetNumber() => val.GetResult() ? 1 : 0;
}
