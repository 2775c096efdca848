using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions;

/// <summary>A number that was read from a text. It can be asked again after its variables have changed.</summary>
public sealed class NumberExpression(INumberProvider expressionTree, ExpressionContext context) : INumberProvider
{
    public ExpressionContext Context => context;

    public double GetNumber() => expressionTree.GetNumber();
}
