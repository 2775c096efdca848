using Orvane.Model.Rules.Expressions.Logic;

namespace Orvane.Model.Rules.Expressions;

/// <summary>A condition that was read from a text. It can be asked again after its variables have changed.</summary>
public sealed class LogicExpression(ILogicResult expressionTree, ExpressionContext context) : ILogicResult
{
    public ExpressionContext Context => context;

    public ExpressionVariable this[string name] => context[name];

    public bool GetResult() => expressionTree.GetResult();
}
