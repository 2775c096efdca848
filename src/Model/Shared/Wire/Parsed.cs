namespace Orvane.Model.Shared.Wire;

/// <summary>
/// A text and what was parsed from it: parsed on first read, dropped when the text is set.
/// <code>
/// private Parsed&lt;List&lt;Reward&gt;&gt; rewards = new("");
/// [Wire] public string? RewardString { get => rewards.Text; set => rewards.Text = value; }
/// public List&lt;Reward&gt; Rewards => rewards.Get(Reward.ParseAll);
/// </code>
/// </summary>
public struct Parsed<T>(string? text)
{
    private string? text = text;
    private T? value;

    /// <summary>Several threads read the rows of tables: whichever sees the mark has to see the value, too.</summary>
    private volatile bool isParsed;

    public string? Text
    {
        readonly get => text;
        set
        {
            text = value;
            this.value = default;
            isParsed = false;
        }
    }

    /// <summary>An empty text leaves both as they are: some answers leave a value out in that way.</summary>
    public void SetUnlessEmpty(string newText)
    {
        if (newText.Length > 0) Text = newText;
    }

    /// <summary>A missing text is parsed as the empty one.</summary>
    public T Get(Func<string, T> parse)
    {
        if (!isParsed) Set(parse(text ?? ""));
        return value!;
    }

    /// <summary>Parses at once, for texts that may be damaged: then the whole record can't be read, and nobody keeps it.</summary>
    public void Read(string newText, Func<string, T> parse)
    {
        Text = newText;
        Set(parse(newText));
    }

    /// <summary>Puts another value in the parsed one's place; the text stays.</summary>
    public void Set(T parsed)
    {
        value = parsed;
        isParsed = true;
    }
}
