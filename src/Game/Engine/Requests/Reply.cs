using System.Text.Json;
using System.Xml;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Engine.Requests;

/// <summary>What the server answered to a <see cref="Request"/>. Its records stand side by side, each kind under its own name.</summary>
public sealed class Reply(string text)
{
    private readonly Lazy<OvServerMessage?> refusal = new(() => new ReplyScanner().Scan(text));

    /// <summary>The whole reply as it came: the JSON of a regional service.</summary>
    public string Text => text;

    /// <summary>What the server objects to, if anything. A text that can't be read is an exception.</summary>
    public OvServerMessage? Refusal => refusal.Value;

    /// <summary>Brings nothing that could take the place of what is known.</summary>
    public bool IsRefused => Refusal != null;

    /// <summary>A value beside the records; null when the reply doesn't have it.</summary>
    public string? this[string name]
    {
        get
        {
            using XmlReader reader = XmlReader.Create(new StringReader(text), ReplyScanner.Reading);
            reader.MoveToContent();
            return reader.GetAttribute(name);
        }
    }

    /// <summary>
    /// Whatever the reply is about, its answer may have changed other things, too. Gives back what is left without them: that is for
    /// whoever has asked.
    /// </summary>
    internal string TellOfChanges()
    {
        if (!text.StartsWith('<')) return TellOfChangesInJson();
        if (ChangeSpan.Parse(this[ChangeSpan.Name]) is not { } told) return text;
        const string Begin = $"<{ChangeSpan.Records}>", End = $"</{ChangeSpan.Records}>";
        int begin = text.LastIndexOf(Begin, StringComparison.Ordinal), end = text.LastIndexOf(End, StringComparison.Ordinal) + End.Length;
        bool isWhole = 0 < begin && begin < end;
        // What doesn't come along has to be asked for.
        GameHooks.Current.HearOfChanges(isWhole ? told : told with { Since = told.Until }, isWhole ? text[begin..end] : "");
        return isWhole ? text.Remove(begin, end - begin) : text;
    }

    /// <summary>The regional services say the same in the last value of their object.</summary>
    private string TellOfChangesInJson()
    {
        const string Name = $",\"{ChangeSpan.Name}\":";
        int begin = text.LastIndexOf(Name, StringComparison.Ordinal);
        if (begin < 0 || JsonSerializer.Deserialize<string>(text[(begin + Name.Length)..^1]) is not { } told) return text;
        new Reply(told).TellOfChanges();
        return text[..begin] + "}";
    }

    /// <summary>
    /// Makes its records the game's, for a list of what the player has. What an answer changes comes into the game by itself.
    /// </summary>
    public void Keep()
    {
        if (!IsRefused) GameHooks.Current.Keep(text);
    }

    public List<T> All<T>() where T : OvObject, new()
    {
        List<T> records = [];
        new ReplyScanner().On<T>(records.Add).Scan(text);
        return records;
    }

    /// <summary>The first one; null when there is none.</summary>
    public T? Find<T>() where T : OvObject, new() => All<T>().FirstOrDefault();
}
