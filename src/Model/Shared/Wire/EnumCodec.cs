using System.Reflection;

namespace Orvane.Model.Shared.Wire;

/// <summary>Enumerations travel as the exact name of their member, or as its own text where the property is strict.</summary>
internal sealed class EnumCodec<T> : Codec<T> where T : struct, Enum
{
    private readonly Dictionary<string, T> values = [];
    private readonly Dictionary<T, string> texts = [];
    private readonly WireAttribute mark;
    private readonly T other;

    public EnumCodec(WireAttribute mark)
    {
        this.mark = mark;
        other = (T)(mark.Else ?? default(T));
        foreach (var field in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var value = (T)field.GetValue(null)!;
            var text = (mark.Strict ? field.GetCustomAttribute<WireTextAttribute>()?.Text : null) ?? field.Name;
            values.Add(text, value);
            texts.TryAdd(value, text);
        }
    }

    public override bool Read(string text, out T value)
    {
        if (mark.DropBlanks) text = text.Replace(" ", "", StringComparison.Ordinal);
        if (values.TryGetValue(text, out value)) return true;
        if (mark.Strict) throw new FormatException($"Known are {string.Join(", ", values.Keys)}.");
        value = other;
        return true;
    }

    public override string Write(T value) =>
        texts.TryGetValue(value, out var text) ? text
        : mark.Strict ? throw new WireException($"{typeof(T).Name} has no member for {value}.")
        : value.ToString();
}
