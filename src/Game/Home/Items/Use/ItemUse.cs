namespace Orvane.Game.Home.Items.Use;

/// <summary>
/// How one kind of item is used: when it can't be, what the player is asked, and what else may happen in place of a question.
/// </summary>
public sealed record ItemUse
{
    /// <summary>Null when it can always be used.</summary>
    public Func<ItemDesign, bool>? IsReady { get; init; }

    /// <summary>Told when it is not ready.</summary>
    public string RefusalTitle { get; init; } = "";

    public Func<string> Refusal { get; init; } = static () => "";
    public bool IsError { get; init; } = true;

    /// <summary>The question before it is used. Without one, the item's name says it all.</summary>
    public Func<ItemDesign, string>? Question { get; init; }

    /// <summary>What the panel does instead of asking.</summary>
    public Action<Options.ItemOptionsMenuPanel>? Instead { get; init; }
}
