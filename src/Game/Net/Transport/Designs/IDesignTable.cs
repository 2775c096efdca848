namespace Orvane.Game.Net.Transport.Designs;

/// <summary>What happens to all tables of a manager alike.</summary>
internal interface IDesignTable
{
    /// <summary>Reads the copy on the disk, for nobody in particular.</summary>
    void LoadKept();

    /// <summary>Takes the table out of a bundle, or from the disk when neither the bundle nor the memory has it.</summary>
    void TakeFrom(AllDesignsUnionContainer bundle);
}
