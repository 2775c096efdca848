using Orvane.Game.Competition.Leagues;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene.Visit;

/// <summary>What the player finds on arrival comes one after the other: each waits until nothing else lies over the ship.</summary>
public sealed class VisitQueue : HomePart<VisitQueue>
{
    private readonly Queue<Action> waiting = [];

    private bool IsShipInView => Home is { gameReady: true, currentMainSceneState: MainSceneController.MainSceneState.Default }
        && !Display.mouseAttached && !MenuPanelController.IsMenuPanelOpen && !AlertController.CoversScreen
        && !AlertController.ShowsNotes
        && Stage.Find<LeagueLevelUp>() == null && !TutorialManager.Instance.IsTeaching;

    public void Add(Action show) => waiting.Enqueue(show);

    /// <summary>
    /// What is due now is shown in its turn, if it is still due by then: what lies over the ship may lead to the same. False for what
    /// isn't due.
    /// </summary>
    public bool Add(Func<bool> isDue, Action show)
    {
        if (!isDue()) return false;
        Add(() =>
        {
            if (isDue()) show();
        });
        return true;
    }

    protected override void Update()
    {
        if (waiting.Count == 0 || !IsShipInView) return;
        waiting.Dequeue()();
        // Whoever was about to press something on the ship would close it unread.
        if (MenuPanelController.IsMenuPanelOpen) Stage.IgnoreInput(AlertController.UnheardSeconds);
    }
}
