namespace Orvane.Game.Startup;

/// <summary>
/// The way from the start of the game to its first scene: stage after stage, each awaited. What fails in one, whatever it is, ends
/// the way with words.
/// </summary>
public sealed partial class DownloadSceneController
{
    private const string Unreachable = "Connection error. Please check that you have internet access and it is enabled.";

    private StartStage? stage;
    private float covered;

    private StartStage[] Way =>
    [
        new("Kept Tables", 0, "What the game has kept can't be read.", ReadKeptTables),
        new("Settings", 2, "The game server can't be reached.", DownloadSettings),
        new("LiveOps", 2, Unreachable, DownloadLiveOps),
        new("Packages", 0, "The game's packages can't be renewed.", RenewPackages),
        new("User", 4, "You can't be signed in.", DownloadUser),
        new("Translations", 2, "Your language can't be found.", DownloadTranslations),
        new("ChinaConfigDesign", 0, "Today's events can't be fetched.", DownloadChinaConfigDesign),
        new("Design Tables", 60, "The game's tables can't be fetched.", DownloadDesignTables),
        new("Ship", 10, "Your ship can't be fetched.", DownloadShip),
        new("User Tables", 20, "Your crew and your things can't be fetched.", DownloadUserTables),
        new("Repairs", 0, "Your crew can't be got ready.", SetRight),
        new("Pictures", 0, "The pictures can't be fetched.", DownloadAssetFiles),
        new("Notices", 0, "The game can't begin.", TellNotices),
    ];

    private async Task TakeWay()
    {
        try
        {
            foreach (StartStage next in Way)
            {
                stage = next;
                ShowStep(next.Name);
                await next.Pass();
                ShowProgress(covered += next.Share);
            }
            LoadNextScene(preloadedSceneName, "");
        }
        catch (DeadEnd end)
        {
            Stage.Run.Log.Warning(end.Message);
            end.Tell();
        }
        catch (Exception fault)
        {
            // An error of the game itself ends the way like any other: nobody waits before a bar that doesn't move.
            Stage.Run.Log.Error(fault);
            Stop("Error", Explain(fault.Message));
        }
    }

    /// <summary>
    /// Passes through the groups one after the other, and through all parts of a group at once. Each moves the bar by its part of the
    /// stage's share.
    /// </summary>
    private async Task PassThrough(params Func<Task>[][] groups)
    {
        int done = 0, all = groups.Sum(static group => group.Length);
        foreach (Func<Task>[] group in groups) await Task.WhenAll(group.Select(Pass));

        async Task Pass(Func<Task> part)
        {
            await part();
            ShowProgress(covered + stage!.Share * ++done / (float)all);
        }
    }

    /// <summary>Asks for what the game can't begin without.</summary>
    private async Task Fetch(Action<Action<Outcome>> ask) => Check(await Hear(ask));

    private Func<Task> Asking(Action<Action<Outcome>> ask) => () => Fetch(ask);
    private Func<Task> AskingForTable(Action<Action<Outcome>> ask) => async () => CheckTable(await Hear(ask));

    private async Task<T> Fetch<T>(Action<Action<Outcome<T>>> ask, bool deletesData = true, string? log = null) where T : notnull
    {
        Outcome<T> ended = await Hear(ask);
        return ended.Succeeded ? ended.Value : throw Failure(ended.Error, deletesData, log);
    }

    private void Check(Outcome ended)
    {
        if (ended.Error is { } error) throw Failure(error);
    }

    /// <summary>There are many, so a refusal says where it was, too.</summary>
    private void CheckTable(Outcome ended)
    {
        if (ended.Error is { IsRefusal: true } refusal) refusal.Message = $"({stage?.Name}) {refusal.Message}";
        Check(ended);
    }

    /// <summary>
    /// Waits for what an action is told, such as the end of a request. Whoever has left the scene by then never goes on.
    /// </summary>
    private Task<T> Hear<T>(Action<Action<T>> ask)
    {
        TaskCompletionSource<T> heard = new();
        ask(told =>
        {
            if (!isLeaving && Object.Exists()) heard.TrySetResult(told);
        });
        return heard.Task;
    }

    /// <summary>Waits until the player has read something.</summary>
    private async Task Read(Action<Action> show) => await Hear<bool>(read => show(() => read(true)));

    private DeadEnd Failure(OvServerMessage error, bool deletesData = true, string? log = null) =>
        new(log ?? $"{stage?.Name} download failed: {error.Message}", () =>
            Stop("Oops", error.IsRefusal ? error.Message : Explain(error.Message), deletesData));

    private string Explain(string reason) => $"({stage?.Name}) {reason}\n{stage?.Failure.Translate()}";

    /// <summary>Tells the player why it doesn't go on. When they have read it, the game starts anew.</summary>
    private void Stop(string title, string message, bool deletesData = true) =>
        AlertController.ShowAlert(title.Translate(), message, closeAction: () => ReloadScene(deletesData));
}
