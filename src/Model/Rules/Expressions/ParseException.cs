namespace Orvane.Model.Rules.Expressions;

/// <summary>A text that no expression can be read from.</summary>
public sealed class ParseException(string message) : Exception(message);
