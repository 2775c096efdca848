using System.Text.RegularExpressions;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Menus follow what they show: one that was open while something happened elsewhere reads afterwards like one that is opened anew.
/// </summary>
internal sealed partial class Reopener(Bench game, Player player, Random dice)
{
    private const float Pause = 2, Hearing = 12;
    private const int Blows = 6;

    /// <summary>
    /// What only the server knows: a pile of which others take as well, a price that changes with each minute, and a rank.
    /// </summary>
    private static readonly string[] quotes = ["saleItemRemainingText", "priceHistoryText", "missionsMenuRankText"];

    /// <summary>They list others as the server found them when it was asked.</summary>
    private static readonly HashSet<string> searches = ["AllianceSearchMenuPanel", "SearchUsersMenuPanel", "AllianceRequestMenuPanel"];

    /// <summary>What the menu still shows though it isn't true any more, or null.</summary>
    public string? FindOld(string panel)
    {
        // What differs though nothing has happened is of the moment.
        if (searches.Contains(panel) || Open(panel) is not { } first) return null;
        string[] before = WordsOf(first);
        if (Open(panel) is not { } watched) return null;
        string[] shown = WordsOf(watched);
        for (int i = 0; i < Blows; i++) player.Do(own => Fate.Strike(own, dice));
        game.Run(Pause);
        game.Do(static () => ChangeManager.Instance.Doubt());
        game.Settle(Hearing);
        if (game.Ask(MenuPanelController.GetVisibleMenuPanel) != watched) return null;
        string[] kept = [.. WordsOf(watched).Intersect(shown).Intersect(before)];
        if (Open(panel) is not { } last || !Equals(SubjectOf(last), SubjectOf(watched))) return null;
        // Some take turns.
        string[] now = WordsOf(last);
        game.Run(Pause / 2);
        now = [.. now.Union(WordsOf(last))];
        string[] old = [.. kept.Except(now)];
        return old.Length == 0 ? null
            : $"{panel} still shows {string.Join(", ", old)} though anew it shows {string.Join(", ", now.Except(shown))}";
    }

    private MenuPanel? Open(string panel)
    {
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(Pause);
        if (game.Stage.Find<MainSceneController>() == null) return null;
        game.ShowPanel(panel);
        game.Settle(Pause);
        return game.Ask(MenuPanelController.GetVisibleMenuPanel);
    }

    private static object? SubjectOf(MenuPanel panel) => panel.GetType().GetProperty("Subject")?.GetValue(panel);

    private static string[] WordsOf(MenuPanel panel) => [.. panel.Object.GetAllBelow<Text>()
        .Where(static text => text.Object.IsShown && !quotes.Contains(text.Object.Name))
        .Select(static text => $"{text.Object.Name} \"{Times().Replace(text.Value, "#")}\"").Distinct()];

    [GeneratedRegex(@"\d+[dhms]( \d+[hms])?|\d+:\d\d")]
    private static partial Regex Times();
}
