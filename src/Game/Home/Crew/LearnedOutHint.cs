using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Crew;

/// <summary>
/// Whoever could level up learns nothing until they do. Told before a fight, and after one that was in vain for them.
/// </summary>
public sealed class LearnedOutHint : Component
{
    private Text learnedOutText = null!;

    /// <summary>Whoever is led by the tutorial can't follow the advice.</summary>
    protected override void Start() => Follow(static () => TutorialManager.Instance.ScreenLock ? 0 : My.Ship.OvMainCharacters.Count(
        static member => member is { RoomId: not 0, IsBorrowedCrew: false, CanLevelUp: true }), ready =>
        {
            learnedOutText.Object.Active = ready > 0;
            learnedOutText.Value = "{0:# of your crew learns|# of your crew learn} nothing more. Level them up first.".Translate(ready);
        });
}
