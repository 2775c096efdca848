namespace Orvane.Game.Net.Transport;

/// <summary>Fetches many design tables in one reply, and all of the player's records in another.</summary>
public sealed class DataUnionManager : DesignManager<DataUnionManager>
{
    private static readonly PerRun<Action<AllDesignsUnionContainer>?> onParsingDesignFinish = new();

    /// <summary>Hands the tables of a reply to their managers, on the thread that read it.</summary>
    public static event Action<AllDesignsUnionContainer>? OnParsingDesignFinish
    {
        add => onParsingDesignFinish.Value += value;
        remove => onParsingDesignFinish.Value -= value;
    }

    /// <summary>From the disk when all tables there are current, else from the server.</summary>
    public void CheckLoadStaticDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    public void CheckLoadDynamicDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadStaticDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadDynamicDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    /// <summary>Brings all records of the signed-in player and hands each kind to its manager.</summary>
    public void DownloadCombinedData(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
}
