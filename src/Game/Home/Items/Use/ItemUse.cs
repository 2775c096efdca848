using Orvane.Model.Rules;

namespace Orvane.Game.Home.Items.Use;

/// <summary>
/// How one kind of item is used: what it brings, why it can't be used now, what the player is asked, and what else may happen in place of
/// a question.
/// </summary>
public sealed record ItemUse
{
    /// <summary>
    /// What it does here and now, to the last unit, in whole sentences. Its card tells it, wherever the thing is shown or sold, and so does
    /// the question. Null where the thing's own description says all.
    /// </summary>
    public Func<ItemDesign, string?>? Effect { get; init; }

    /// <summary>What is in the way, and until when; null when nothing is.</summary>
    public Func<ItemDesign, Objection?>? WhyNot { get; init; }

    public bool IsError { get; init; }

    /// <summary>What is in the way, too, but is told only to whoever has said yes.</summary>
    public Func<ItemDesign, Objection?>? WhyNotAfterAll { get; init; }

    /// <summary>What the player is asked besides. Without it, what the thing does says all.</summary>
    public Func<ItemDesign, string>? Question { get; init; }

    /// <summary>What the panel does instead of asking.</summary>
    public Action<Options.ItemOptionsMenuPanel>? Instead { get; init; }

    /// <summary>All that the player reads before they say yes.</summary>
    public string WordsFor(ItemDesign design)
    {
        string? effect = Effect?.Invoke(design) ?? (Question == null ? design.ItemDesignDescription : null);
        return string.Join('\n', new[] { $"<color=yellow>{design.ItemDesignName}</color>", effect, Question?.Invoke(design) }
            .Where(static words => !string.IsNullOrEmpty(words)));
    }
}
