using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Rules.Deeds;

/// <summary>
/// What a deed does to what the player has, each part a whole sentence that is filled from the rule by which the server books it. A
/// question shows them by itself: <c>AlertController.Ask(CrewTolls.Lose(member), "Fire Crew", question, Fire)</c>. What wastes or binds
/// something, can't be undone or touches something dear is asked about from whatever menu it comes; what is harmless never is.
/// </summary>
public sealed record Toll
{
    /// <summary>What goes, besides a price that the question names.</summary>
    public string? Goes { get; init; }

    public string? Comes { get; init; }

    /// <summary>How much of it is for nothing.</summary>
    public string? Wasted { get; init; }

    /// <summary>What the player can't have or do meanwhile, and for how long.</summary>
    public string? Binds { get; init; }

    /// <summary>There is no way back.</summary>
    public bool IsFinal { get; init; }

    /// <summary>It is about something rare, worn or trained.</summary>
    public bool IsDear { get; init; }

    public bool Asks => IsFinal || IsDear || Wasted != null || Binds != null;

    /// <summary>Something is lost with it.</summary>
    public bool Loses => IsFinal || Wasted != null;

    /// <summary>A price, which doesn't come back.</summary>
    public static Toll Pay(params IEnumerable<OvResourceGroup> price) =>
        new() { Goes = Lookups.Current.Translate("It costs {0}.", CurrencyNames.List(price)), IsFinal = true };

    /// <summary>All that the player should know, a line for each.</summary>
    public string Words => string.Join('\n', new[] { Goes, Comes, Wasted, Binds }.Where(static line => !string.IsNullOrEmpty(line)));

    /// <summary>The question with all that the player should know before they answer it.</summary>
    public string Below(string question) => Words.Length == 0 ? question : $"{question}\n{Words}";
}
