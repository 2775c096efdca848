using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Reflection;
using System.Xml;

namespace Orvane.Model.Shared.Wire;

/// <summary>How one record class is read, written and copied: worked out from its marks on first use and kept.</summary>
internal sealed class WirePlan
{
    private static readonly ConcurrentDictionary<Type, WirePlan> plans = new();

    private readonly WireMember[] members;
    private readonly FrozenDictionary<string, ValueMember> attributes;
    private readonly FrozenDictionary<string, WireMember> elements;
    private readonly ValueMember? id;

    private WirePlan(Type record)
    {
        Element = ElementOf(record);
        members = MemberFactory.MembersOf(record);
        attributes = members.OfType<ValueMember>().Where(member => !member.IsElement).ToFrozenDictionary(member => member.Name);
        elements = members.Where(member => member.IsElement).ToFrozenDictionary(member => member.Name);
        id = attributes.GetValueOrDefault(Element + "Id")
            ?? attributes.Values.FirstOrDefault(member => member.Name.EndsWith("Id", StringComparison.Ordinal));
    }

    public string Element { get; }

    public static string ElementOf(Type record) => record.GetCustomAttribute<WireAttribute>(false)?.Name
        ?? (record.Name is ['O', 'v', >= 'A' and <= 'Z', ..] ? record.Name[2..] : record.Name);

    public static WirePlan Of(Type record) => plans.GetOrAdd(record, static type => new WirePlan(type));

    /// <summary>Fills the record from the element that the reader stands on and moves behind it.</summary>
    public void Read(OvObject record, XmlReader reader)
    {
        // Both are for the message of a failure.
        string name = "";
        string text = "";
        try
        {
            while (reader.MoveToNextAttribute())
            {
                if (!attributes.TryGetValue(name = reader.LocalName, out ValueMember? member)) continue;
                member.SetText(record, text = reader.Value);
            }
            reader.MoveToElement();
            bool isEmpty = reader.IsEmptyElement;
            reader.Read();
            if (isEmpty) return;

            while (reader.NodeType != XmlNodeType.EndElement)
            {
                if (reader.NodeType != XmlNodeType.Element || !elements.TryGetValue(name = reader.LocalName, out WireMember? member))
                    reader.Skip();
                else if (member is ValueMember value) value.SetText(record, text = reader.ReadElementContentAsString());
                else
                {
                    text = "";
                    ((ChildMember)member).Read(record, reader);
                }
            }
            reader.Read();
        }
        catch (Exception fault) when (fault is not (WireException or XmlException))
        {
            string? known = reader.NodeType == XmlNodeType.Attribute && id != null ? reader.GetAttribute(id.Name) : id?.GetText(record);
            throw new WireException($"{Element} {known ?? "without id"}: {name}=\"{Shortened(text)}\" can't be read. {fault.Message}",
                fault);
        }
    }

    public void Write(OvObject record, XmlWriter writer, string element)
    {
        writer.WriteStartElement(element);
        foreach (WireMember member in members)
            if (!member.IsElement && ((ValueMember)member).GetText(record) is { } text) writer.WriteAttributeString(member.Name, text);
        foreach (WireMember member in members)
        {
            if (!member.IsElement) continue;
            if (member is ChildMember child) child.Write(record, writer);
            else if (((ValueMember)member).GetText(record) is { } text) writer.WriteElementString(member.Name, text);
        }
        writer.WriteEndElement();
    }

    public static void Copy(OvObject from, OvObject to, ReadOnlySpan<string> except)
    {
        WirePlan own = Of(to.GetType());
        foreach (string name in except)
            if (!own.members.Any(member => member.Property == name))
                throw new ArgumentException($"{to.GetType().Name} has no marked property {name}.");

        // A battle ship and the own ship have the ship in common.
        Type common = to.GetType();
        while (!common.IsInstanceOfType(from)) common = common.BaseType!;
        foreach (WireMember member in Of(common).members)
            if (!except.Contains(member.Property)) member.Copy(from, to);
    }

    public static bool AreSame(OvObject one, OvObject other) =>
        one.GetType() == other.GetType() && Array.TrueForAll(Of(one.GetType()).members, member => member.IsSame(one, other));

    private static string Shortened(string text) => text.Length <= 80 ? text : text[..80] + "...";
}
