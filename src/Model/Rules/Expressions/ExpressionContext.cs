namespace Orvane.Model.Rules.Expressions;

/// <summary>The names that an expression uses, and some constants.</summary>
public sealed class ExpressionContext
{
    private static readonly (string Name, double Value)[] constants =
        [("e", Math.E), ("pi", Math.PI), ("r2d", 180 / Math.PI), ("d2r", Math.PI / 180)];

    public ExpressionContext()
    {
        foreach ((string name, double value) in constants) this[name].Set(value);
    }

    public Dictionary<string, ExpressionVariable> variables { get; } = [];

    /// <summary>Names for which nothing was set, such as a misspelled one.</summary>
    public IEnumerable<string> UnknownNames => variables.Values.Where(variable => !variable.IsSet).Select(variable => variable.Name);

    /// <summary>A new one when the name is new.</summary>
    public ExpressionVariable this[string name] => GetVariable(name);

    public ExpressionVariable? FindVariable(string name) => variables.GetValueOrDefault(name);

    public ExpressionVariable GetVariable(string name) => FindVariable(name) ?? (variables[name] = new(name));
}
