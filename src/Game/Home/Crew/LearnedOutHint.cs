using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Crew;

/// <summary>
/// Whoever could level up learns nothing until they do. Told before a fight, and after one that was in vain for them.
/// </summary>
public sealed class LearnedOutHint : Component
{
    private Button learnedOutButton = null!;
    private Text learnedOutText = null!;

    /// <summary>Whoever is led by the tutorial can't follow the advice.</summary>
    protected override void Start() => Follow(
        static () => TutorialManager.Instance.ScreenLock ? 0 : My.Ship.OvMainCharacters.Count(IsReady), ready =>
        {
            learnedOutButton.Object.Active = ready > 0;
            learnedOutText.Value = "{0:# of your crew learns|# of your crew learn} nothing more. Level them up first.".Translate(ready);
        });

    private static bool IsReady(OvMainCharacter member) => member is { RoomId: not 0, IsBorrowedCrew: false, CanLevelUp: true };

    /// <summary>The cheapest first. Their profile closes once they have risen, and the sentence below speaks of the others.</summary>
    private void ShowFirst()
    {
        if (MainSceneController.Instance?.playerShipEntity?.characterEntities
            .Where(static figure => figure.Character is OvMainCharacter member && IsReady(member))
            .MinBy(static figure => CrewGrowing.LevelUpCost(figure.Character!)) is { } first)
            CharacterMenuPanel.Open(first);
    }
}
