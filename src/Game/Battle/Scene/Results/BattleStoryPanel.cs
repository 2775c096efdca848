using Orvane.Game.Adventure.Story;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What people say after a mission. The last tap leads home.</summary>
public sealed class BattleStoryPanel : MenuPanel<BattleStory>
{
    public StoryTeller teller = null!;

    private bool hasLeft;

    protected override BattleStory Sample =>
        new(["[userprofile][username]: Well aimed. Now I get towed home.",
            "[crew/portrait/bo-liri]Bo-Liri: It is the only part of the day when nobody asks anything."], null);

    public override void ShowMenu()
    {
        base.ShowMenu();
        teller.Tell(Subject.Texts, CloseMenu);
    }

    /// <summary>It leads on like a tap, so that nothing of the story is lost.</summary>
    public override void HandleClose() => teller.Tap();

    public override void CloseMenu(Action? endAction)
    {
        base.CloseMenu(endAction);
        if (hasLeft) return;
        hasLeft = true;
        Subject.Home?.Invoke();
    }

    private void ContinueMissionStory() => teller.Tap();
}
