using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions.Logic;

public sealed class CompareLower(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a < b;
}
