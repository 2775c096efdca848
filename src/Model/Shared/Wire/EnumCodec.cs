using System.Globalization;
using System.Reflection;

namespace Orvane.Model.Shared.Wire;

/// <summary>
/// Enumerations travel as the exact name of their member, or as its own text where the property is strict. All of them are
/// handled as their numbers: code of its own for each of some 150 enumerations would cost the game's start half a second.
/// </summary>
internal sealed class EnumCodec : Codec<int>
{
    private readonly Dictionary<string, int> values = [];
    private readonly Dictionary<int, string> texts = [];
    private readonly Type type;
    private readonly WireAttribute mark;
    private readonly int other;

    public EnumCodec(Type type, WireAttribute mark)
    {
        this.type = type;
        this.mark = mark;
        other = Convert.ToInt32(mark.Else, CultureInfo.InvariantCulture);
        foreach (FieldInfo field in type.GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            int value = (int)field.GetRawConstantValue()!;
            string text = (mark.Strict ? field.GetCustomAttribute<WireTextAttribute>()?.Text : null) ?? field.Name;
            values.Add(text, value);
            texts.TryAdd(value, text);
        }
    }

    public override bool Read(string text, out int value)
    {
        if (mark.DropBlanks) text = text.Replace(" ", "", StringComparison.Ordinal);
        if (values.TryGetValue(text, out value)) return true;
        if (mark.Strict) throw new FormatException($"Known are {string.Join(", ", values.Keys)}.");
        value = other;
        return true;
    }

    public override string Write(int value) =>
        texts.TryGetValue(value, out string? text) ? text
        : mark.Strict ? throw new WireException($"{type.Name} has no member for {value}.")
        : value.ToString(CultureInfo.InvariantCulture);
}
