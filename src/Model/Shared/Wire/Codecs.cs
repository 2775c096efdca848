using System.Collections.Frozen;
using System.Reflection;
using System.Xml;

namespace Orvane.Model.Shared.Wire;

/// <summary>The codec of each type that a marked property may have.</summary>
internal static class Codecs
{
    private static readonly FrozenDictionary<Type, object> plain = new Dictionary<Type, object>
    {
        [typeof(int)] = new PlainCodec<int>(XmlConvert.ToInt32, XmlConvert.ToString),
        [typeof(long)] = new PlainCodec<long>(XmlConvert.ToInt64, XmlConvert.ToString),
        [typeof(float)] = new PlainCodec<float>(XmlConvert.ToSingle, XmlConvert.ToString),
        [typeof(double)] = new PlainCodec<double>(XmlConvert.ToDouble, XmlConvert.ToString),
        [typeof(decimal)] = new PlainCodec<decimal>(XmlConvert.ToDecimal, XmlConvert.ToString),
        [typeof(bool)] = new PlainCodec<bool>(XmlConvert.ToBoolean, XmlConvert.ToString),
        [typeof(string)] = new PlainCodec<string?>(text => text, WireText.Writable),
        [typeof(int?)] = new PlainCodec<int?>(text => XmlConvert.ToInt32(text) is var id and not 0 ? id : null,
            id => XmlConvert.ToString(id ?? 0)),
        [typeof(List<int>)] = new IdListCodec(),
    }.ToFrozenDictionary();

    public static object For(PropertyInfo property, WireAttribute mark)
    {
        Type type = property.PropertyType;
        if (type == typeof(DateTime)) return new DateCodec(mark.Date);
        if (type.IsEnum) return new EnumCodec(type, mark);
        return plain.GetValueOrDefault(type)
            ?? throw new NotSupportedException($"{property.DeclaringType!.Name}.{property.Name}: a {type.Name} can't travel. Mark a text beside it.");
    }

    private sealed class PlainCodec<T>(Func<string, T> read, Func<T, string?> write) : Codec<T>
    {
        public override bool Read(string text, out T value)
        {
            value = read(text);
            return true;
        }

        public override string? Write(T value) => write(value);
    }

    private sealed class IdListCodec : Codec<List<int>?>
    {
        public override bool Read(string text, out List<int>? value)
        {
            value = IdList.Parse(text);
            return true;
        }

        public override string Write(List<int>? value) => value == null ? "" : IdList.Format(value);

        public override List<int>? Copy(List<int>? value) => value == null ? null : [.. value];

        public override bool IsSame(List<int>? one, List<int>? other) => (one ?? []).SequenceEqual(other ?? []);
    }
}
