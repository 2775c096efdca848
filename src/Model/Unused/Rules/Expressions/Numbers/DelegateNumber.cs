namespace Orvane.Model.Rules.Expressions.Numbers;

/// <summary>Asked anew each time.</summary>
public sealed class DelegateNumber(Func<double> callback) : INumberProvider
{
    public double GetNumber() => callback();
}
