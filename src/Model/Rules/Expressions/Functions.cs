using System.Collections.Frozen;
using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions;

/// <summary>
/// What expressions can calculate. Some have two names, since conditions
/// about battles and about players were first written by different hands.
/// </summary>
internal static class Functions
{
    private static readonly FrozenDictionary<string, Func<ParameterList, double>> byName
        = new Dictionary<string, Func<ParameterList, double>>
        {
            ["sin"] = p => Math.Sin(p[0]),
            ["cos"] = p => Math.Cos(p[0]),
            ["tan"] = p => Math.Tan(p[0]),
            ["asin"] = p => Math.Asin(p[0]),
            ["acos"] = p => Math.Acos(p[0]),
            ["atan"] = p => Math.Atan(p[0]),
            ["atan2"] = p => Math.Atan2(p[0], p[1]),
            ["abs"] = p => Math.Abs(p[0]),
            ["floor"] = p => Math.Floor(p[0]),
            ["ceil"] = p => Math.Ceiling(p[0]),
            ["ceiling"] = p => Math.Ceiling(p[0]),
            ["round"] = p => Math.Round(p[0]),
            ["min"] = p => Math.Min(p[0], p[1]),
            ["max"] = p => Math.Max(p[0], p[1]),
            ["exp"] = p => Math.Exp(p[0]),
            ["ln"] = p => Math.Log(p[0]),
            ["log10"] = p => Math.Log10(p[0]),
            ["sqrt"] = p => Math.Sqrt(p[0]),
            ["pow"] = p => Math.Pow(p[0], p[1]),
            ["mod"] = p => p[0] % p[1],
            ["lerp"] = p => Between(p[0], p[1], p[2]),
            ["inverselerp"] = InverseLerp,
            ["rand"] = Rand,
            ["random"] = Rand,
            ["clamp"] = p => Clamp(p[0], p[1], p[2]),
            ["clamp01"] = p => Clamp(p[0], 0, 1),
        }.ToFrozenDictionary();

    public static Func<ParameterList, double>? Find(string name) => byName.GetValueOrDefault(name);

    private static double Between(double from, double to, double share) => from + ((to - from) * share);

    /// <summary>Clamps the value, also between limits in the wrong order, which the platform's own refuses.</summary>
    private static double Clamp(double value, double from, double to) => value < from ? from : value > to ? to : value;

    /// <summary>A number by chance, up to one limit or between two.</summary>
    private static double Rand(ParameterList p) =>
        p.Exists(1) ? Between(p[0], p[1], Random.Shared.NextDouble()) : p[0] * Random.Shared.NextDouble();

    private static double InverseLerp(ParameterList p)
    {
        if (!p.Exists(2)) throw new ParseException("InverseLerp need 3 parameters.");
        double from = p[0];
        double to = p[1];
        double value = p[2];
        return value < from ? 0 : value > to ? 1 : (value - from) / (to - from);
    }
}
