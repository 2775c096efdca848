namespace Orvane.Game.Engine.Menus;

/// <summary>What somebody has written and not sent is there when they come back, until they send it or take it out themselves.</summary>
public static class Drafts
{
    private static readonly PerRun<Dictionary<string, string>> kept = new(static () => []);

    /// <param name="about">To whom or what the words belong: each has a draft of its own.</param>
    /// <param name="usual">What stands in the field before anybody writes.</param>
    public static void KeepDraft(this TextField field, Func<string> about, Func<string>? usual = null)
    {
        field.IsKept = true;
        string shown = "";
        field.Follow(() => (About: about(), Usual: usual?.Invoke() ?? ""), now =>
        {
            shown = now.About;
            field.Value = kept.Value.GetValueOrDefault(shown, now.Usual);
            Keep(shown, field.Value, now.Usual);
        });
        field.Follow(() => field.Value, text => Keep(shown, text, usual?.Invoke() ?? ""));
    }

    /// <summary>Words that could not be sent, to somebody else than whom the player talks to now.</summary>
    public static void Return(string about, string text) => kept.Value[about] = text;

    private static void Keep(string about, string text, string usual)
    {
        if (text == usual) kept.Value.Remove(about);
        else kept.Value[about] = text;
    }
}
