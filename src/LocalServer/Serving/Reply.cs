using System.Globalization;
using System.Text;
using System.Xml;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What an answer says: values and records, in the order given, under the root element of its path.
/// <code>
/// return new Reply(room, player.Get&lt;OvUser&gt;());
/// return new Reply().With("number", 42).With("Rooms", player.All&lt;OvRoom&gt;());
/// </code>
/// </summary>
public sealed class Reply(params IEnumerable<OvObject> records)
{
    private readonly List<(string Name, string Value)> values = [];
    private string? ready;
    private Refusal? refusal;
    private readonly List<(string? Wrapper, IEnumerable<OvObject> Records)> content = [(null, records)];

    /// <summary>The reply will be another one, which is known when this has been done.</summary>
    internal SlowWork? Awaited { get; init; }

    /// <summary>What a player has received, after the account as it is now.</summary>
    public static Reply Of(Player player, IEnumerable<OvObject> received) =>
        new((OvObject[])[player.Get<OvUser>(), .. received.Where(static record => record is not OvUser).Distinct()]);

    /// <summary>A whole text that was written before.</summary>
    public static Reply Ready(string text) => new() { ready = text };

    public Reply With(string name, string value)
    {
        values.Add((name, value));
        return this;
    }

    public Reply With(string name, long value) => With(name, value.ToString(CultureInfo.InvariantCulture));

    public Reply With(string name, DateTime value) => With(name, $"{value:s}");

    public Reply With(string name, bool value) => With(name, value ? "true" : "false");

    /// <summary>More records, after what was said so far.</summary>
    public Reply With(IEnumerable<OvObject> records)
    {
        content.Add((null, records));
        return this;
    }

    /// <summary>Records in an element of their own.</summary>
    public Reply With(string wrapper, IEnumerable<OvObject> records)
    {
        content.Add((wrapper, records));
        return this;
    }

    /// <summary>Says no like a thrown <see cref="Refusal"/>, but what the answer did is kept: a wrong password counts.</summary>
    public static Reply No(string message, ErrorCode code = ErrorCode.NoError) => new() { refusal = new(message, code) };

    internal static string Refuse(Refusal refusal, string root) => new Reply().Tell(refusal).Write(root, [], "");

    /// <summary>The reply as text. What the answer has changed for the asker comes last, whatever else the reply tells.</summary>
    internal string Write(string root, World world)
    {
        if (ready != null) return ready;
        if (refusal != null) Tell(refusal.In(world));
        // Some records are only looked up, and brought up to date, while they are written.
        (string? Wrapper, OvObject[] Records)[] parts = [.. content.Select(static part => (part.Wrapper, part.Records.ToArray()))];
        string changes = "";
        if (world.Asker is { } player)
        {
            ChangeSpan span = world.ChangesFor(player);
            With(ChangeSpan.Name, $"{span}");
            if (span.Since < span.Until) changes = world.ChangesOf(player, span.Since, int.MaxValue).Records;
        }
        return NeighborNames.Tell(world, Write(root, parts, changes));
    }

    private Reply Tell(Refusal said)
    {
        With("errorMessage", said.Message);
        return said.Code == ErrorCode.NoError ? this : With("errorCode", (int)said.Code);
    }

    private string Write(string root, (string? Wrapper, OvObject[] Records)[] parts, string changes)
    {
        StringBuilder text = new();
        using (XmlWriter writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true }))
        {
            writer.WriteStartElement(root);
            foreach ((string name, string value) in values) writer.WriteAttributeString(name, value);
            foreach ((string? wrapper, OvObject[] records) in parts)
            {
                if (wrapper != null) writer.WriteStartElement(wrapper);
                foreach (OvObject record in records) record.WriteTo(writer);
                if (wrapper != null) writer.WriteEndElement();
            }
            if (changes.Length > 0)
            {
                writer.WriteStartElement(ChangeSpan.Records);
                writer.WriteRaw(changes);
                writer.WriteEndElement();
            }
            writer.WriteEndElement();
        }
        return text.ToString();
    }
}
