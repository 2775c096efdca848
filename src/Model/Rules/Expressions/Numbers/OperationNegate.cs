namespace Orvane.Model.Rules.Expressions.Numbers;

public sealed class OperationNegate(INumberProvider input) : INumberProvider
{
    public double GetNumber() => -input.GetNumber();
}
