namespace Orvane.LocalServer;

/// <summary>
/// What players own can't be read. The message tells them; whoever starts the server asks what they want, does that, and starts
/// it once more. The damaged files are kept under other names.
/// </summary>
public sealed class DamageException : ServerException
{
    private readonly string path;
    private readonly StoreCopies copies;
    private readonly Func<Exception, ServerException> explain;
    private readonly string? copy;

    internal DamageException(string path, StoreCopies copies, Func<Exception, ServerException> explain, Exception? error)
        : base($"{path} is damaged.", error)
    {
        this.path = path;
        this.copies = copies;
        this.explain = explain;
        if (copies.FindSound() is not { } found) return;
        copy = found.Path;
        CopyDate = found.Date;
    }

    /// <summary>The copy knows everything until this date; null when there is no copy.</summary>
    public DateTime? CopyDate { get; }

    public void TakeCopy() => Mend(() =>
    {
        // Only a whole one takes the store's place.
        File.Copy(copy ?? throw new InvalidOperationException("There is no copy."), copies.Draft, true);
        copies.SetAside(withCopies: false);
        File.Move(copies.Draft, path);
    });

    /// <summary>Puts the store aside, so that the next start makes a new world.</summary>
    public void BeginAnew() => Mend(() => copies.SetAside(withCopies: true));

    private void Mend(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            StoreCopies.DeleteHalf(copies.Draft);
            throw explain(error);
        }
    }
}
