namespace Orvane.Game.Engine.Layer.Extensions;

public static class DictionaryExtensions
{
    /// <summary>False when the key is taken; its value then stays.</summary>
    public static bool AddIfKeyNotPresent<TKey, TValue>(this Dictionary<TKey, TValue> dict, TKey key, TValue value) where TKey : notnull =>
        dict.TryAdd(key, value);

    public static bool TryAddKey<TKey, TValue>(this Dictionary<TKey, TValue> dict, TKey key, TValue value) where TKey : notnull =>
        dict.TryAdd(key, value);

    public static void AddOrUpdate<TKey, TValue>(this Dictionary<TKey, TValue> dict, TKey key, TValue value) where TKey : notnull =>
        dict[key] = value;

    /// <summary>Any of the values, for as long as somebody asks. Nothing comes out of an empty dictionary.</summary>
    public static IEnumerable<TValue> RandomValues<TKey, TValue>(this Dictionary<TKey, TValue> dict) where TKey : notnull
    {
        TValue[] values = [.. dict.Values];
        while (values.Length > 0) yield return values[Random.Shared.Next(values.Length)];
    }
}
