using System.Reflection;
using System.Xml;

namespace Orvane.Model.Shared.Wire;

/// <summary>A property that holds one record or several: child elements on the wire.</summary>
internal abstract class ChildMember(string name, string property) : WireMember(name, property, isElement: true)
{
    /// <summary>Takes the element that the reader stands on and moves behind it.</summary>
    public abstract void Read(OvObject record, XmlReader reader);

    public abstract void Write(OvObject record, XmlWriter writer);
}

internal sealed class ChildMember<TRecord, TChild>(PropertyInfo property,
    WireAttribute mark) : ChildMember(mark.Name ?? property.Name, property.Name)
    where TRecord : OvObject
    where TChild : OvObject, new()
{
    private readonly Func<TRecord, TChild?> get = property.GetMethod!.CreateDelegate<Func<TRecord, TChild?>>();
    private readonly Action<TRecord, TChild?> set = property.SetMethod!.CreateDelegate<Action<TRecord, TChild?>>();

    public override void Read(OvObject record, XmlReader reader)
    {
        TChild child = new();
        WirePlan.Of(typeof(TChild)).Read(child, reader);
        set((TRecord)record, child);
    }

    public override void Write(OvObject record, XmlWriter writer)
    {
        if (get((TRecord)record) is { } child) WirePlan.Of(child.GetType()).Write(child, writer, Name);
    }

    public override void Copy(OvObject from, OvObject to)
    {
        if (get((TRecord)from) is { } child) set((TRecord)to, child.Copy());
    }

    public override bool IsSame(OvObject one, OvObject other) => (get((TRecord)one), get((TRecord)other)) switch
    {
        ({ } child, { } otherChild) => WirePlan.AreSame(child, otherChild),
        (null, null) => true,
        _ => false,
    };
}
