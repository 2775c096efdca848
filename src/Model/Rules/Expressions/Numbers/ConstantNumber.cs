namespace Orvane.Model.Rules.Expressions.Numbers;

public sealed class ConstantNumber(double constantValue) : INumberProvider
{
    public double GetNumber() => constantValue;
}
