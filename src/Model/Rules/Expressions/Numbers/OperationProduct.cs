namespace Orvane.Model.Rules.Expressions.Numbers;

/// <summary>A product. One within another becomes part of it.</summary>
public sealed class OperationProduct(IEnumerable<INumberProvider> parts) : INumberProvider
{
    private readonly INumberProvider[] inputs = [.. parts.SelectMany(part => part is OperationProduct product ? product.inputs : [part])];

    public double GetNumber() => inputs.Aggregate(1.0, (product, input) => product * input.GetNumber());
}
