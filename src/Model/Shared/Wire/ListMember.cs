using System.Reflection;
using System.Xml;

namespace Orvane.Model.Shared.Wire;

internal sealed class ListMember<TRecord, TList, TItem> : ChildMember
    where TRecord : OvObject
    where TList : class, ICollection<TItem>
    where TItem : OvObject, new()
{
    private readonly Func<TRecord, TList?> get;
    private readonly Action<TRecord, TList>? set;
    private readonly string item;
    private readonly bool isWrapped;

    public ListMember(PropertyInfo property, WireListAttribute mark) : base(mark.Wrapper ?? ItemName(mark), property.Name)
    {
        get = property.GetMethod!.CreateDelegate<Func<TRecord, TList?>>();
        set = property.SetMethod?.CreateDelegate<Action<TRecord, TList>>();
        item = ItemName(mark);
        isWrapped = mark.Wrapper != null;
    }

    private static string ItemName(WireListAttribute mark) => mark.Item ?? WirePlan.ElementOf(typeof(TItem));

    public override void Read(OvObject record, XmlReader reader)
    {
        if (isWrapped) Fill((TRecord)record, ReadWrapped(reader));
        else ReadUnwrapped((TRecord)record, reader);
    }

    public override void Write(OvObject record, XmlWriter writer)
    {
        if (get((TRecord)record) is not { } list) return;
        if (isWrapped) writer.WriteStartElement(Name);
        foreach (TItem entry in list) WirePlan.Of(entry.GetType()).Write(entry, writer, item);
        if (isWrapped) writer.WriteEndElement();
    }

    public override void Copy(OvObject from, OvObject to)
    {
        if (get((TRecord)from) is { } list) Fill((TRecord)to, list.Select(entry => entry.Copy()));
    }

    public override bool IsSame(OvObject one, OvObject other)
    {
        ICollection<TItem> items = (ICollection<TItem>?)get((TRecord)one) ?? [], others = (ICollection<TItem>?)get((TRecord)other) ?? [];
        return items.Count == others.Count && items.Zip(others).All(static pair => WirePlan.AreSame(pair.First, pair.Second));
    }

    private List<TItem> ReadWrapped(XmlReader reader)
    {
        List<TItem> items = [];
        bool isEmpty = reader.IsEmptyElement;
        reader.Read();
        if (isEmpty) return items;
        while (reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element && reader.LocalName == item) items.Add(ReadItem(reader));
            else reader.Skip();
        }
        reader.Read();
        return items;
    }

    /// <summary>All items that follow each other at once: a table of ten thousand rows is one call.</summary>
    private void ReadUnwrapped(TRecord record, XmlReader reader)
    {
        if (get(record) is not { } list) set!(record, list = NewList());
        while (reader.NodeType == XmlNodeType.Element && reader.LocalName == item) list.Add(ReadItem(reader));
    }

    private static TList NewList() => Activator.CreateInstance<TList>();

    private static TItem ReadItem(XmlReader reader)
    {
        TItem read = new();
        WirePlan.Of(typeof(TItem)).Read(read, reader);
        return read;
    }

    /// <summary>A list that can be set is replaced whole, so that whoever watches it hears of one change.</summary>
    private void Fill(TRecord record, IEnumerable<TItem> items)
    {
        TList list = set == null ? get(record)! : NewList();
        if (set == null) list.Clear();
        foreach (TItem entry in items) list.Add(entry);
        set?.Invoke(record, list);
    }
}
