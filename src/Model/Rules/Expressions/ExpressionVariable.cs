namespace Orvane.Model.Rules.Expressions;

/// <summary>A name in an expression. Its value can change after the text was read; until it is set it is 0 and doesn't hold.</summary>
public sealed class ExpressionVariable(string name) : ValueProvider
{
    public string Name { get; } = name;
}
