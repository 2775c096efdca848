using System.Diagnostics.CodeAnalysis;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The answer is no, for a reason that the player reads in their language. Nothing that the answer did is kept.</summary>
[SuppressMessage("Naming", "CA1710", Justification = "Answers throw it on every other line.")]
public sealed class Refusal(string message, ErrorCode code = ErrorCode.NoError) : Exception(message)
{
    private readonly string sentence = message;
    private readonly object?[] values = [];
    private bool isSaid;

    /// <summary>A sentence with values: "{0}" is the first.</summary>
    public Refusal(string sentence, params object?[] values)
        : this(values.Length == 0 ? sentence : string.Format(LanguageFormat.English, sentence, values))
    {
        this.sentence = sentence;
        this.values = values;
    }

    public ErrorCode Code { get; init; } = code;

    /// <summary>The same in the language of the one who asks there.</summary>
    internal Refusal In(World world) => Said(world.Say(sentence, values));

    /// <summary>For whoever was refused before an answer could know them.</summary>
    internal Refusal In(string language, DesignTables tables) => isSaid ? this : Said(tables.Say(sentence, language, values));

    private Refusal Said(string text) => new(text, Code) { isSaid = true };
}
