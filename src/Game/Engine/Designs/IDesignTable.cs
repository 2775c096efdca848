using Orvane.Model.Designs;

namespace Orvane.Game.Engine.Designs;

/// <summary>What happens to all tables of the game's designs alike.</summary>
internal interface IDesignTable
{
    DesignTableEntry Entry { get; }

    /// <summary>The table is in memory.</summary>
    bool IsLoaded { get; }

    /// <summary>It changes with the day, and another day has begun since.</summary>
    bool IsOfFormerDay { get; }

    /// <summary>Keeps what a retired manager's table had in memory, so that nobody reads it again.</summary>
    void Inherit();

    /// <summary>Reads the copy on the disk.</summary>
    void Load(Action<Outcome>? handler);

    void Download(Action<Outcome>? handler);

    /// <summary>Fetches the table anew when another day has begun since.</summary>
    void AskForNewDay();

    /// <summary>Takes the table out of a bundle, or from the disk when neither the bundle nor the memory has it.</summary>
    void TakeFrom(AllDesignsUnionContainer bundle);
}
