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
    /// <summary>What the client takes up from any reply, each kind in an element of its own.</summary>
    private static readonly (string Kind, string Wrapper)[] attachments =
        [("Task", "Tasks"), ("AllianceTask", "AllianceTasks"), ("Situation", "Situations")];

    private readonly List<(string Name, string Value)> values = [];
    private string? ready;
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

    public Reply With(string name, DateTime value) => With(name, value.ToString("s", CultureInfo.InvariantCulture));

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
    public static Reply No(string message, ErrorCode code = ErrorCode.NoError)
    {
        Reply reply = new Reply().With("errorMessage", message);
        return code == ErrorCode.NoError ? reply : reply.With("errorCode", (int)code);
    }

    internal static string Refuse(Refusal refusal, string root) => No(refusal.Message, refusal.Code).Write(root);

    /// <summary>The reply as text. What the answer saved besides comes last, where it isn't told already.</summary>
    internal string Write(string root, World world)
    {
        if (ready != null) return ready;
        if (world.Asker is not { } player) return Write(root);
        IReadOnlyList<OvObject> saved = world.SavedFor(player);
        foreach ((string kind, string wrapper) in attachments)
        {
            OvObject[] changed = [.. saved.Where(record => Kind.Of(record).Name == kind)];
            if (changed.Length > 0 && content.All(part => part.Wrapper != wrapper)) With(wrapper, changed);
        }
        // Anything may have brought season points, also what tells nothing of the account.
        if (saved.OfType<OvUser>().FirstOrDefault() is { UserSeason: { } season }) With([season]);
        return Write(root, () => With(ChangeSpan.Name, $"{world.ChangesFor(player)}"));
    }

    /// <param name="end">Some records are only looked up, and brought up to date, while they are written.</param>
    private string Write(string root, Action? end = null)
    {
        (string? Wrapper, OvObject[] Records)[] parts = [.. content.Select(static part => (part.Wrapper, part.Records.ToArray()))];
        end?.Invoke();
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
            writer.WriteEndElement();
        }
        return text.ToString();
    }
}
