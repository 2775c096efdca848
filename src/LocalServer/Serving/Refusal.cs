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

    /// <summary>A sentence with values: "{0}" is the first.</summary>
    public Refusal(string sentence, params object?[] values) : this(string.Format(LanguageFormat.English, sentence, values))
    {
        this.sentence = sentence;
        this.values = values;
    }

    public ErrorCode Code { get; init; } = code;

    /// <summary>The same in the language of the one who asks there.</summary>
    internal Refusal In(World world) => new(world.Say(sentence, values), Code);
}
