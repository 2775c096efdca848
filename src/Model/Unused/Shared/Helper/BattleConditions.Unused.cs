using System.Text.RegularExpressions;
using Orvane.Model.Rules.Expressions;

namespace Orvane.Model.Shared.Helper;

public static partial class BattleConditions
{
    /// <summary>Whether a condition on today's date and on these values holds. An empty one does, one that can't be read doesn't.</summary>
    public static bool EvaluateExpression(string expressionString, ExpressionContext parameters)
    {
        if (string.IsNullOrWhiteSpace(expressionString)) return true;
        string text = expressionString.ToLowerInvariant();
        // Only the makers' own builds meet it.
        if (text.Contains("isdebug")) return false;

        DateTime today = Lookups.Current.CurrentTime;
        text = text.Replace("dayofweek", Written((int)today.DayOfWeek)).Replace("dayofmonth", Written(today.Day));
        text = AnyOf().Replace(text, list => $"({list.Groups["parts"].Value.Replace(",", "||")})");
        try
        {
            return new Parser(parameters).Parse(text).GetResult();
        }
        catch (ParseException)
        {
            return false;
        }
    }

    /// <summary>The value of a formula; 1 or 0 for a condition, and 0 for what can't be read.</summary>
    public static double EvaluateNumber(string expressionString, ExpressionContext parameters)
    {
        if (string.IsNullOrWhiteSpace(expressionString)) return 0;
        if (expressionString.AsSpan().ContainsAny('=', '>') || (expressionString.Contains('<') && expressionString.Contains('&')))
            return EvaluateExpression(expressionString, parameters) ? 1 : 0;
        try
        {
            return new Parser(parameters, arithmeticOnly: true).ParseNumber(expressionString.ToLowerInvariant()).GetNumber();
        }
        catch (ParseException)
        {
            return 0;
        }
    }

    [GeneratedRegex(@"or\((?<parts>.*)\)")]
    private static partial Regex AnyOf();
}
