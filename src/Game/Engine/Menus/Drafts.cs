namespace Orvane.Game.Engine.Menus;

/// <summary>What somebody has written and not sent is there when they come back, until they send it or take it out themselves.</summary>
public static class Drafts
{
    /// <summary>By player: whoever signs in next on this computer doesn't find the words of the last one.</summary>
    private static readonly PerRun<Dictionary<(int Player, (string Kind, int Id) About), string>> kept = new(static () => []);

    private static int Player => GameHooks.Current.User.Id;

    /// <param name="about">To whom or what the words belong: each has a draft of its own.</param>
    /// <param name="usual">What stands in the field before anybody writes.</param>
    /// <returns>To be called when the words have arrived: the field begins with the usual ones again.</returns>
    public static Action KeepDraft(this TextField field, Func<(string Kind, int Id)> about, Func<string>? usual = null)
    {
        (int, (string, int)) shown = default;
        int arrived = 0;
        field.Follow(() => (Key: (Player, about()), Usual: usual?.Invoke() ?? "", arrived), now =>
        {
            shown = now.Key;
            field.Value = kept.Value.GetValueOrDefault(shown, now.Usual);
            Keep(shown, field.Value, now.Usual);
        });
        field.Follow(() => field.Value, text => Keep(shown, text, usual?.Invoke() ?? ""));
        return () =>
        {
            kept.Value.Remove(shown);
            arrived++;
        };
    }

    /// <summary>Words that could not be sent, to somebody else than whom the player talks to now.</summary>
    public static void Return((string Kind, int Id) about, string text) => kept.Value[(Player, about)] = text;

    private static void Keep((int, (string, int)) key, string text, string usual)
    {
        if (text == usual) kept.Value.Remove(key);
        else kept.Value[key] = text;
    }
}
