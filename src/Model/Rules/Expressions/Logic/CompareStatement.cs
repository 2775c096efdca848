using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions.Logic;

public abstract class CompareStatement(INumberProvider op1, INumberProvider op2) : ILogicResult
{
    public bool GetResult() => Compare(op1.GetNumber(), op2.GetNumber());

    protected abstract bool Compare(double a, double b);
}
