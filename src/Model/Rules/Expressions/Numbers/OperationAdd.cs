namespace Orvane.Model.Rules.Expressions.Numbers;

/// <summary>A sum. One within another becomes part of it.</summary>
public sealed class OperationAdd(IEnumerable<INumberProvider> parts) : INumberProvider
{
    private readonly INumberProvider[] inputs = [.. parts.SelectMany(part => part is OperationAdd sum ? sum.inputs : [part])];

    public double GetNumber() => inputs.Sum(input => input.GetNumber());
}
