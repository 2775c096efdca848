namespace Orvane.Model.Rules.Expressions.Numbers;

public sealed class OperationPower(INumberProvider value, INumberProvider power) : INumberProvider
{
    public double GetNumber() => Math.Pow(value.GetNumber(), power.GetNumber());
}
