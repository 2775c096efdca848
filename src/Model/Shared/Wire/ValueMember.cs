using System.Reflection;

namespace Orvane.Model.Shared.Wire;

/// <summary>A property whose value is one text on the wire.</summary>
internal abstract class ValueMember(string name, string property, bool isElement) : WireMember(name, property, isElement)
{
    public abstract void SetText(OvObject record, string text);

    /// <summary>Null when the value isn't written.</summary>
    public abstract string? GetText(OvObject record);
}

internal sealed class ValueMember<TRecord, TValue> : ValueMember where TRecord : OvObject
{
    private readonly Func<TRecord, TValue>? get;
    private readonly Action<TRecord, TValue>? set;
    private readonly Codec<TValue> codec;

    public ValueMember(PropertyInfo property, WireAttribute mark,
        Codec<TValue> codec) : base(mark.Name ?? property.Name, property.Name, mark.Element)
    {
        this.codec = codec;
        get = property.GetMethod?.CreateDelegate<Func<TRecord, TValue>>();
        set = property.SetMethod?.CreateDelegate<Action<TRecord, TValue>>();
        // A list that can't be replaced is refilled.
        if (set == null && typeof(TValue) == typeof(List<int>)) set = Refill;
    }

    public override void SetText(OvObject record, string text)
    {
        if (set != null && codec.Read(text, out TValue? value)) set((TRecord)record, value);
    }

    public override string? GetText(OvObject record) => get == null ? null : codec.Write(get((TRecord)record));

    public override void Copy(OvObject from, OvObject to)
    {
        if (get != null && set != null) set((TRecord)to, codec.Copy(get((TRecord)from)));
    }

    public override bool IsSame(OvObject one, OvObject other) =>
        get == null || set == null || codec.IsSame(get((TRecord)one), get((TRecord)other));

    private void Refill(TRecord record, TValue value)
    {
        List<int> list = (List<int>)(object)get!(record)!;
        list.Clear();
        list.AddRange((List<int>)(object)value!);
    }
}
