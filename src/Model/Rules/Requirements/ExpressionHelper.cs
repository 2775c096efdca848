using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Enums;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Model.Rules.Requirements;

/// <summary>
/// What somebody must have, as the game's tables write it: "shiplevel>=5 and item:48x10", "(gas+mineral)>1000 or !isvip". "x" is
/// another way to write ">=", so no word can contain it.
/// </summary>
public static partial class ExpressionHelper
{
    /// <summary>What the tables ask for again and again. Each thread has its own, since what somebody has is filled into it.</summary>
    private static readonly ThreadLocal<Dictionary<string, (LogicExpression Expression, string[] Words)>> known = new(static () => []);

    public static bool EvaluateExpression(OvShip? ship, OvUser? user, string text) =>
        EvaluateExpression(new PlayerQuantities(ship, user), text);

    /// <summary>Asks for the player and the ship that they have.</summary>
    public static bool EvaluateForPlayer(string text) => EvaluateExpression(Lookups.Current.PlayerShip, Lookups.Current.CurrentUser, text);

    /// <summary>An empty text asks for nothing. One that can't be read, or that asks for what can't be told, is never met.</summary>
    private static bool EvaluateExpression(PlayerQuantities quantities, string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return true;
        try
        {
            if (!known.Value!.TryGetValue(text, out (LogicExpression Expression, string[] Words) condition))
            {
                LogicExpression expression = new Parser().Parse(Readable(text));
                known.Value[text] = condition = (expression, [.. expression.Context.UnknownNames]);
            }
            return quantities.IsReady && Fill(condition.Expression.Context, condition.Words, quantities)
                && condition.Expression.GetResult();
        }
        catch (ParseException fault)
        {
            // Told once, and never met from then on.
            known.Value![text] = (new Parser().Parse("false"), []);
            Lookups.Current.Warn($"The requirement \"{text}\" can't be read: {fault.Message}");
            return false;
        }
    }

    /// <summary>What an expression such as "gas+mineral" comes to; NaN when that can't be told.</summary>
    public static double EvaluateNumber(PlayerQuantities quantities, string text)
    {
        try
        {
            NumberExpression expression = new Parser(arithmeticOnly: true).ParseNumber(Readable(text));
            return Fill(expression.Context, [.. expression.Context.UnknownNames], quantities) ? expression.GetNumber() : double.NaN;
        }
        catch (ParseException)
        {
            return double.NaN;
        }
    }

    /// <summary>
    /// The words of a text and what they ask for. A word that the game doesn't know has no type, and counts as 0. Fails for a text
    /// that can't be read.
    /// </summary>
    public static IEnumerable<(string Word, Kind? Type, int Argument)> WordsOf(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return [];
        return new Parser().Parse(Readable(text)).Context.UnknownNames
            .Select(word => RequirementWords.Find(word) is var (type, argument) ? (word, type, argument ?? 0) : (word, (Kind?)null, 0));
    }

    /// <summary>Takes one condition apart, so that it can be shown and explained. One that can't be is of type Unknown.</summary>
    public static (Kind Type, string Argument, RequirementOperator Operator, int Goal) ParseRequirementData(string text)
    {
        text = text.ToLowerInvariant().Replace(" ", "");
        while (Needless().IsMatch(text)) text = Needless().Replace(text, "$1");
        RequirementOperator comparison = GetRequirementOperator(text);
        Match parts = Condition().Match(text);
        bool isCompared = parts.Groups["goal"].Success;
        int goal = isCompared ? int.Parse(parts.Groups["goal"].Value, CultureInfo.InvariantCulture) : 1;
        if (parts.Groups["sum"].Success) return (Kind.Mixed, parts.Groups["sum"].Value, comparison, goal);

        if (RequirementWords.Find(parts.Groups["word"].Value) is not var (type, argument) || type == Kind.Unknown)
            return (Kind.Unknown, "0", comparison, 0);
        if (RequirementWords.IsOwnedOrNot(type))
        {
            comparison = RequirementOperator.Equals;
            goal = argument ?? 0;
        }
        // "item:5" alone asks for at least one.
        else if (!isCompared) comparison = RequirementOperator.GreaterOrEquals;
        return (type, (argument ?? goal).ToString(CultureInfo.InvariantCulture), comparison, goal);
    }

    public static RequirementOperator GetRequirementOperator(string text) =>
        text.Contains("<=") ? RequirementOperator.LessOrEquals
        : text.Contains('<') ? RequirementOperator.Less
        : text.Contains(">=") || text.Contains('x') ? RequirementOperator.GreaterOrEquals
        : text.Contains('>') ? RequirementOperator.Greater
        : RequirementOperator.Equals;

    /// <summary>Fills in the quantities. False when one of them isn't known.</summary>
    private static bool Fill(ExpressionContext names, string[] words, PlayerQuantities quantities)
    {
        foreach (string word in words)
        {
            if (RequirementWords.Find(word) is not var (type, argument)) continue;
            double quantity = quantities.Get(type, argument ?? 0);
            if (double.IsNaN(quantity)) return false;
            names[word].Set(quantity);
        }
        return true;
    }

    private static string Readable(string text) =>
        Sign().Replace(text.ToLowerInvariant(), sign => sign.Value switch { "x" => " >= ", "=" => " == ", var other => $" {other} " });

    [GeneratedRegex("x|[<>=!]=?|[()]")]
    private static partial Regex Sign();

    /// <summary>Brackets in which nothing is calculated. A minus before a number calculates nothing.</summary>
    [GeneratedRegex(@"\(((?:[^()+*/-]|(?<=[<>=x])-)+)\)")]
    private static partial Regex Needless();

    [GeneratedRegex(@"^(\((?<sum>.+)\)|(?<word>[a-z]+(:\d{1,9})?))((x|[<>=]=?)(?<goal>-?\d{1,9}))?$")]
    private static partial Regex Condition();
}
