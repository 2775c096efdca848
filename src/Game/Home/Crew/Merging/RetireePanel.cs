using Orvane.Game.Home.Crew.Profile;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Chooses who of the crew retires, so that somebody else gains by it. Favorites can be looked at, no more.</summary>
public abstract class RetireePanel<TSubject> : MenuPanel<TSubject>
{
    private const float LookInterval = 0.1f;

    public Action<OvMainCharacter>? consumeAction;

    public ScrollList candidateCrewScroller = null!;
    public SceneObject nobodyText = null!;
    public Button consumeButton = null!;

    private OvMainCharacter? chosen;

    /// <summary>A member who is chosen a second time shows their card.</summary>
    public void SelectCrew(OvMainCharacter selectedCrew)
    {
        SoundManager.Click();
        if (selectedCrew == chosen) CharacterInfoPopupPanel.Open((OvCharacter)selectedCrew);
        candidateCrewScroller.Chosen = chosen = selectedCrew;
    }

    public void ConsumeButtonClicked()
    {
        if (chosen is not { } retiree) return;
        if (retiree.IsFavourite)
        {
            AlertController.ShowAlert("Error".Translate(),
                "You cannot consume this crew because you have locked it as a favourite.".Translate(), isError: true);
            return;
        }
        (string title, string question) = Ask(Describe(retiree.Level, retiree.CharacterName));
        AlertController.Ask(CrewTolls.Lose(retiree), title, question, () =>
        {
            consumeAction?.Invoke(retiree);
            HandleClose();
        });
    }

    protected override void Start() => Follow(() => My.Ship.OvMainCharacters.Where(Suits).ToArray(), candidates =>
    {
        // Who has just retired is gone while the list closes.
        if (!isShown) return;
        candidateCrewScroller.Show(candidates, SelectCrew);
        nobodyText.Active = candidates.Length == 0;
        consumeButton.Interactable = candidates.Length > 0;
        if (chosen != null && candidates.Contains(chosen)) return;
        chosen = null;
        if (candidates is [var first, ..]) SelectCrew(first);
    }, LookInterval);

    protected abstract bool Suits(OvMainCharacter member);

    /// <summary>The last question, with its title.</summary>
    protected abstract (string Title, string Question) Ask(string retiree);

    protected static string Describe(int level, string name) =>
        $"<color=yellow>{"Lv.{0}".Translate(level)}</color> <color=lime>{name}</color>";
}
