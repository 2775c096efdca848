namespace Orvane.Game.Engine.Shared.Extensions;

public static class DictionaryExtensions
{
    /// <summary>Any of the values, for as long as somebody asks. Nothing comes out of an empty dictionary.</summary>
    public static IEnumerable<TValue> RandomValues<TKey, TValue>(this Dictionary<TKey, TValue> dict) where TKey : notnull
    {
        TValue[] values = [.. dict.Values];
        while (values.Length > 0) yield return values[Random.Shared.Next(values.Length)];
    }
}
