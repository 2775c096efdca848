namespace Orvane.Model.Rules.Expressions.Numbers;

public sealed class OperationReciprocal(INumberProvider input) : INumberProvider
{
    public double GetNumber() => 1 / input.GetNumber();
}
