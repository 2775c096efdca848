/*
 * Fills the row of enhancement tiers, lets the player pick a copy of the member to consume, and
 * plays the rise to the next tier. OpenMergeCrewSelection hands ConsumedCrewSelected to the
 * selection panel; that sends the request, and CrewConsumed takes the answer, removes the copy and
 * opens a transition. When the transition closes, UpdateMergePanel compares the record's
 * BoostLevel with _lastBoostLevel to learn whether a tier must be animated. ShowMenu has to make
 * mergeCharacter before that, since PlayMergeAnimation does nothing without its figure.
 */
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew.Merging;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The steps that the member reaches through copies of themselves, who retire for it.</summary>
public sealed partial class CharacterMenuPanel
{
    private const float TurnAfter = 0.5f, UnlockAfter = 2.5f, TurnSeconds = 1, Turns = 3;

    public SceneObject mergeTierContainer = null!, mergeSpriteContainer = null!;
    public Template mergeTierTemplate = null!;
    public Button mergeButton = null!;

    private CharacterUIEntity? mergeCharacter;

    /// <summary>The step that the page has shown last; -1 before it has shown any.</summary>
    private int _lastBoostLevel = -1;

    private static bool CanMerge =>
        My.Place.Facilities.Improves && ResearchManager.Instance.HasCompletedResearch(CrewGrowth.EnhancingResearch);

    public void UpdateMergePanel()
    {
        if (Subject.Character is not { CharacterDesign: { } design } record) return;
        // The first call takes the present step as its starting point, so opening the menu doesn't
        // animate tiers that were reached before.
        if (_lastBoostLevel < 0) _lastBoostLevel = record.BoostLevel;
        bool isHigher = record.BoostLevel > _lastBoostLevel;
        _lastBoostLevel = record.BoostLevel;
        mergeTierTemplate.Fill(mergeTierContainer, design.BoostValues.Index(), (CrewMergeTierPanel panel, (int Place, int Bonus) tier) =>
        {
            panel.InitializeUI(tier.Place, tier.Bonus);
            // Places count from 0: a rise from step 1 to step 2 makes place 1 the new tier. Place
            // 0 is shown as reached at once, while place 1 waits until 0.5 + 2.5 = 3 seconds have
            // passed.
            bool isNew = isHigher && tier.Place + 1 == record.BoostLevel;
            panel.SetUIState(tier.Place < record.BoostLevel && !isNew);
            if (!isNew) return;
            panel.PlayAnimation();
            panel.Object.After(TurnAfter, PlayMergeAnimation);
            panel.Object.After(TurnAfter + UnlockAfter, () => panel.SetUIState(true));
        });
        mergeButton.Interactable = CrewGrowth.CanEnhance(record)
            && Array.Exists(My.Ship.Characters, copy => CrewGrowth.CanConsume(record, copy));
    }

    public void PlayMergeAnimation()
    {
        if (mergeCharacter?.MenuFigure is not { } figure) return;
        figure.PlayWhiteTransformAnimation();
        // As share goes from 0 to 1 the cosine runs through three full waves, so the width swings
        // from 1 to -1 and back three times and ends at 1, with the figure unmirrored.
        Stage.Tweens.Change(figure.Object, TurnSeconds, share => figure.Box.Scale = new(MathF.Cos(share * Turns * MathF.Tau), 1));
    }

    public void OpenMergeCrewSelection()
    {
        if (Subject.Character is { } record && CrewMergeSelectionPanel.Open(record) is { } choice)
            choice.consumeAction = ConsumedCrewSelected;
    }

    public void ConsumedCrewSelected(OvMainCharacter consumed)
    {
        if (Subject.Character is not { } record) return;
        AlertController.ShowGreyScreen();
        CharacterManager.Instance.ConsumeCharacter(consumed.CharacterId, record.CharacterId, ended => CrewConsumed(ended, consumed));
    }

    public void MergeInfoButtonClicked()
    {
        AlertController.ShowAlert(ResearchManager.Instance.GetResearchDesignById(CrewGrowth.EnhancingResearch)?.ResearchName ?? "",
            ("A selected crew's training capacity can be enhanced by consuming a copy of the crew. The crew to be consumed must be a valid and unoccupied crew that has "
                + "not been enhanced previously and is equal or lower level to the enhanced crew.").Translate());
    }

    private void CrewConsumed(Outcome<OvMainCharacter> ended, OvMainCharacter consumed)
    {
        AlertController.HideGreyScreen();
        if (ended.Value is not { } consuming)
        {
            AlertController.ShowError(ended.Message);
            return;
        }
        consumed.EquippedItems = [];
        CrewGrowing.Instance?.RemoveCrew(consumed);
        // The answer may come after the menu was closed. The copy is gone even then, so it is
        // removed before this check.
        if (!this.Exists() || CrewMergeTransition.Open(new CrewMerge(consuming, consumed)) is not { } transition) return;
        transition.closeAction = () =>
        {
            if (!this.Exists()) return;
            UpdateMergePanel();
            equipmentPage.ListAgain();
        };
    }
}
