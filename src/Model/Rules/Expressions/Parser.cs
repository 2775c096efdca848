using System.Globalization;
using Orvane.Model.Rules.Expressions.Logic;
using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions;

/// <summary>
/// Reads conditions and numbers such as "(gas + mineral) >= 1000 and isvip". A text is cut at its weakest operator outside of
/// brackets, each part at the next one, and so on. Game data is written for exactly this order, in which "2 * -3" is −1, and "^"
/// is "either … or" between conditions but a power between numbers.
/// </summary>
/// <param name="context">Names that other texts use, too.</param>
/// <param name="arithmeticOnly">Refuses comparisons and connectives.</param>
public sealed class Parser(ExpressionContext? context = null, bool arithmeticOnly = false)
{
    private const int MaxDepth = 20;

    private static readonly (string Sign, Func<ILogicResult[], ILogicResult> Combine)[] connectives =
    [
        (" or ", parts => new CombineOr(parts)), ("||", parts => new CombineOr(parts)),
        (" xor ", parts => new CombineXor(parts)), ("^", parts => new CombineXor(parts)),
        (" and ", parts => new CombineAnd(parts)), ("&&", parts => new CombineAnd(parts)),
    ];

    private static readonly (string Sign, Func<INumberProvider, INumberProvider, ILogicResult> Compare)[] comparisons =
    [
        ("==", (a, b) => new CompareEqual(a, b)), ("!=", (a, b) => new CompareNotEqual(a, b)),
        (">=", (a, b) => new CompareGreaterOrEqual(a, b)), (">", (a, b) => new CompareGreater(a, b)),
        ("<=", (a, b) => new CompareLowerOrEqual(a, b)), ("<", (a, b) => new CompareLower(a, b)),
    ];

    /// <summary>The signs, with what happens to each part after the first.</summary>
    private static readonly (string Sign, Func<INumberProvider[], INumberProvider> Combine,
        Func<INumberProvider, INumberProvider> Later)[] operations =
    [
        (",", parts => new ParameterList(parts), part => part),
        ("+", parts => new OperationAdd(parts), part => part),
        ("-", parts => new OperationAdd(parts), part => new OperationNegate(part)),
        ("*", parts => new OperationProduct(parts), part => part),
        ("/", parts => new OperationProduct(parts), part => new OperationReciprocal(part)),
    ];

    public ExpressionContext ExpressionContext { get; } = context ?? new();

    public LogicExpression Parse(string text) => new(Logic(WithClosedBrackets(text), MaxDepth), ExpressionContext);

    public NumberExpression ParseNumber(string text) => new(Number(WithClosedBrackets(text), MaxDepth), ExpressionContext);

    /// <summary>True for a name, which can hold any sign but a blank, such as the colon of "item:5".</summary>
    public static bool ValidIdentifier(string text) =>
        text.Trim() is [var first, ..] name && (char.IsAsciiLetter(first) || first == '_') && !name.Contains(' ');

    /// <summary>True when all of the text stands in one pair of brackets.</summary>
    internal static bool IsGroup(string text) => text.StartsWith('(') && ClosingBracket(text, 0) == text.Length - 1;

    /// <summary>The parts between the signs that stand outside of brackets; null without such a sign.</summary>
    internal static List<string>? Split(string text, string sign)
    {
        if (!text.Contains(sign)) return null;
        List<string> parts = [];
        for (int i = 0, start = 0, depth = 0; i <= text.Length; i++)
        {
            if (i < text.Length) depth = Math.Max(0, depth + Nesting(text[i]));
            if (i < text.Length && (depth > 0 || !text.AsSpan(i).StartsWith(sign))) continue;
            parts.Add(text[start..i].Trim());
            start = i + sign.Length;
            i = start - 1;
        }
        return parts.Count > 1 ? parts : null;
    }

    private ILogicResult Logic(string text, int depth)
    {
        text = text.Trim();
        if (Condition(text, depth) is { } condition) return condition;
        return IsGroup(text) ? Logic(text[1..^1], depth - 1) : new NumberToBool(Number(text, depth));
    }

    /// <summary>Null when the text holds no sign of a condition.</summary>
    private ILogicResult? Condition(string text, int depth)
    {
        if (depth <= 0) throw Unexpected(text);
        foreach ((string sign, Func<ILogicResult[], ILogicResult> combine) in connectives)
        {
            if (Split(text, sign) is not { } parts) continue;
            ILogicResult[] results = [.. parts.Where(part => part.Length > 0).Select(part => Logic(part, depth - 1))];
            return results is [var only] ? only : combine(results);
        }
        foreach ((string sign, Func<INumberProvider, INumberProvider, ILogicResult> compare) in comparisons)
        {
            if (Split(text, sign) is not { } parts) continue;
            return parts.FindAll(part => part.Length > 0) is [var a, var b]
                ? compare(Number(a, depth - 1), Number(b, depth - 1))
                : throw new ParseException(sign + " operator needs an expression on either side");
        }
        if (text.StartsWith("not ", StringComparison.Ordinal)) return new CombineNot(Logic(text[4..], depth - 1));
        if (text.StartsWith('!')) return new CombineNot(Logic(text[1..], depth - 1));
        return text is "true" or "false" ? new ConstantBool(text == "true") : null;
    }

    private INumberProvider Number(string text, int depth)
    {
        text = text.Trim();
        foreach ((string sign, Func<INumberProvider[], INumberProvider> combine,
            Func<INumberProvider, INumberProvider> later) in operations)
        {
            if (Split(text, sign) is not { } parts) continue;
            INumberProvider[] numbers = [.. parts.Index().Where(part => part.Item.Length > 0)
                .Select(part => part.Index == 0 ? Number(part.Item, depth - 1) : later(Number(part.Item, depth - 1)))];
            return numbers is [var only] ? only : combine(numbers);
        }
        if (Split(text, "^") is { } powers)
            return powers.Select(part => Number(part, depth - 1)).Reverse().Aggregate((power, value) => new OperationPower(value, power));
        if (Condition(text, depth) is { } condition) return arithmeticOnly ? throw Unexpected(text) : new BoolToNumber(condition);
        if (text.AsSpan().IndexOfAny('(', '{') is >= 0 and var open) return Group(text, open, depth);
        if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)) return new ConstantNumber(number);
        return ValidIdentifier(text) ? ExpressionContext[text] : throw Unexpected(text);
    }

    /// <summary>A function's call, or just the brackets' content after a name that is none. Nothing can stand in curly ones.</summary>
    private INumberProvider Group(string text, int open, int depth)
    {
        if (text[open] == '{') return new ValueProvider();
        INumberProvider content = Number(text[(open + 1)..ClosingBracket(text, open)], depth - 1);
        return Functions.Find(text[..open].Trim()) is { } function
            ? new CustomFunction(function, content as ParameterList ?? new([content])) : content;
    }

    private ParseException Unexpected(string text) => new("Unexpected end / expression" + (arithmeticOnly ? " ->" + text : ""));

    private static string WithClosedBrackets(string text)
    {
        for (int i = 0; i < text.Length; i++)
            if (text[i] is '(' or '{' && ClosingBracket(text, i) <= i + 1) throw new ParseException("Bracket not closed!");
        return text;
    }

    /// <summary>The place of the bracket that closes the one at the start; −1 without it.</summary>
    private static int ClosingBracket(string text, int start)
    {
        for (int i = start, depth = 0; i < text.Length; i++)
        {
            depth += Nesting(text[i]);
            if (depth == 0) return i;
        }
        return -1;
    }

    private static int Nesting(char letter) => letter switch { '(' or '{' => 1, ')' or '}' => -1, _ => 0 };
}
