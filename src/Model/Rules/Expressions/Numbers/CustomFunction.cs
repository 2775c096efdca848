namespace Orvane.Model.Rules.Expressions.Numbers;

public sealed class CustomFunction(Func<ParameterList, double> function, ParameterList parameters) : INumberProvider
{
    public double GetNumber() => function(parameters);
}
