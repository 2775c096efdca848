using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Chooses the copy that a crew member learns from.</summary>
public sealed class CrewMergeSelectionPanel : MenuPanel<OvCharacter>
{
    public Action<OvMainCharacter?>? consumeAction;

    public ScrollList candidateCrewScroller = null!;
    public SceneObject nobodyText = null!;
    public Button consumeButton = null!;

    private OvMainCharacter? chosen;

    protected override OvCharacter Sample => ShipManager.Instance.PlayerShip.OvMainCharacters[0];

    public override void ShowMenu()
    {
        base.ShowMenu();
        UpdateCandidateCrews();
    }

    public void UpdateCandidateCrews()
    {
        OvMainCharacter[] candidates = [.. ShipManager.Instance.PlayerShip.OvMainCharacters.Where(copy => CrewGrowth.CanConsume(Subject, copy))];
        candidateCrewScroller.Show(candidates, SelectCrew);
        nobodyText.Active = candidates.Length == 0;
        consumeButton.Interactable = candidates.Length > 0;
        chosen = null;
        if (candidates is [var first, ..]) SelectCrew(first);
    }

    /// <summary>Who is chosen a second time shows their card.</summary>
    public void SelectCrew(OvMainCharacter selectedCrew)
    {
        SoundManager.Click();
        if (selectedCrew == chosen) CharacterInfoPopupPanel.Open((OvCharacter)selectedCrew);
        candidateCrewScroller.Chosen = chosen = selectedCrew;
    }

    public void ConsumeButtonClicked()
    {
        SoundManager.Click();
        if (chosen is not { } copy) return;
        if (copy.IsFavourite)
        {
            AlertController.ShowAlert("Error".Translate(), "You cannot consume this crew because you have locked it as a favourite.".Translate(), true);
            return;
        }
        AlertController.ShowOptionPanel(ResearchManager.Instance.GetResearchDesignById(CrewGrowth.EnhancingResearch)?.ResearchName ?? "",
            "Are you sure you want to consume {0} to enhance {1}?".Translate(Describe(copy), Describe(Subject)), () =>
        {
            consumeAction?.Invoke(copy);
            HandleClose();
        });
    }

    private static string Describe(OvCharacter member) => $"<color=yellow>{"Lv.".Translate()}{member.Level}</color> <color=lime>{member.CharacterName}</color>";
}
