using System.Reflection;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Selection;

namespace Orvane.Game.Tests.Social.Fleet;

/// <summary>Presses each button that a player can come by, one of those that do the same.</summary>
internal sealed class ButtonWalk(Bench game)
{
    /// <summary>The game begins anew with them, or a quiz.</summary>
    private static readonly HashSet<string> leadAway = ["missionButton", "forceRestartButton", "quizTextButton", "languageButton"];

    /// <summary>They close something, so they come last.</summary>
    private static readonly HashSet<string> waysOut = ["closeButton", "closeRepairsButton", "backButton", "noButton", "outside",
        "uiGreyScreen"];

    /// <summary>Every message and every question has them.</summary>
    private static readonly HashSet<string> answers = ["button", "okButton"];

    /// <summary>What each does that has been there, with what was pressed before it came up.</summary>
    private readonly OrderedDictionary<string, string> deeds = [];

    private readonly HashSet<string> done = [], soughtAgain = [];

    private bool IsHome => game.Stage.Find<MainSceneController>() != null;

    /// <summary>The names of the buttons.</summary>
    public HashSet<string> Pressed { get; } = [];

    /// <summary>
    /// Presses what is new where the start leads to, and what comes up by that. A press can close a menu that had more: that is opened
    /// again.
    /// </summary>
    public void PressAll(Action start)
    {
        Queue<string> way = [];
        do
        {
            if (!way.TryPeek(out string? first) || !Offered().Any(button => DeedOf(button) == first)) start();
            string last = "";
            while (Next(way, last) is var next && (next != null || game.Ask(static () => MenuPanelController.IsMenuPanelOpen)))
            {
                if (next != null)
                {
                    done.Add(last = DeedOf(next));
                    Pressed.Add(next.Object.Name);
                }
                foreach (TextField field in game.Stage.FindAll<TextField>())
                    if (field is { Object.IsShown: true, Value: "" }) field.Value = "Maud";
                game.Do(next?.Click ?? MenuPanelController.CloseAllMenuPanels);
                game.Settle(0.5f);
                Assert.Empty(game.Log.Where(static line => line.Level == LogLevel.Error).Select(line => $"{last}: {line.Text}"));
                // The options of a room or member say whose they are before they are pressed.
                Assert.True(next?.Object.Get<SelectionButton>() != null || !game.Stage.FindAll<Text>()
                    .Any(static text => text is { Object.IsShown: true, Value: "Access Denied" }), $"{last} is offered, and then denied.");
                if (IsHome) continue;
                game.Run(3);
                if (!IsHome && Next([], last) == null) ComeHome();
            }
            way = WayToNew();
        }
        while (way.Count > 0);
    }

    /// <summary>What opens something is pressed once more: there may be more by now.</summary>
    public void Reopen()
    {
        done.ExceptWith(deeds.Values);
        soughtAgain.Clear();
    }

    public void ComeHome()
    {
        game.Do(static () => HomeScene.Return());
        game.Run(1);
        game.RunUntilHome();
        game.Run(1);
    }

    private Button? Next(Queue<string> way, string last)
    {
        Button[] there = [.. Offered()];
        foreach (Button button in there) deeds.TryAdd(DeedOf(button), last);
        while (way.TryDequeue(out string? step))
            if (Array.Find(there, button => DeedOf(button) == step) is { } next)
                return next;
        // The newest first: it may be gone after another press.
        return there.Where(button => IsNew(button) || waysOut.Contains(button.Object.Name) || answers.Contains(button.Object.Name))
            .MaxBy(button => (!waysOut.Contains(button.Object.Name), IsNew(button), deeds.IndexOf(DeedOf(button))));
    }

    /// <summary>The presses that lead to something that wasn't pressed when it was there.</summary>
    private Queue<string> WayToNew()
    {
        if (deeds.Keys.FirstOrDefault(deed => !done.Contains(deed) && soughtAgain.Add(deed)) is not { } step) return [];
        Stack<string> way = new([step]);
        while (deeds[step] is { Length: > 0 } before && !way.Contains(before)) way.Push(step = before);
        return new(way);
    }

    /// <summary>Lists can be moved until all is seen.</summary>
    private IEnumerable<Button> Offered() => game.Stage.FindAll<Button>().Where(button =>
        button is { Object.IsShown: true, IsUsable: true, Click: not null } && !leadAway.Contains(button.Object.Name)
        && (game.IsWithinReach(button.Object) || button.Object.GetAbove<ScrollArea>() is { } list && game.IsWithinReach(list.Object)));

    private bool IsNew(Button button) => !done.Contains(DeedOf(button));

    /// <summary>The method that a press calls, or the button's name where many share one.</summary>
    private static string DeedOf(Button button)
    {
        MethodInfo method = button.Click!.Method;
        return method.Module == typeof(Button).Module || method.Name.Contains('<') ? button.Object.Name
            : $"{method.DeclaringType}.{method.Name}";
    }
}
