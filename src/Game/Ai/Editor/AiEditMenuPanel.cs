using Orvane.Game.Ai.Owners;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules;

namespace Orvane.Game.Ai.Editor;

/// <summary>Writes one order: when, then what, then a last look.</summary>
public sealed partial class AiEditMenuPanel : MenuPanel<AiEdit>
{
    private const float Dimmed = 0.75f;

    /// <summary>What the first order is about that newcomers write. They see no other condition.</summary>
    private static readonly AiSubject firstSubject = new(ConditionTypeCategory.YourRoom, ConditionTypeParameter.Hp);

    public ScrollArea aiSelectionsPanel = null!;
    public SceneObject leftContainer = null!, selectedContainer = null!, innerContainer = null!, rightContainer = null!;
    public SceneObject descriptionPanel = null!, confirmPanel = null!;
    public Text descriptionText = null!, confirmConditionText = null!, confirmActionText = null!;
    public Button confirmButton = null!;
    public Image confirmIcon = null!;
    public Template categoryButtonTemplate = null!, selectionButtonTemplate = null!;

    private ConditionTypeDesign? condition, acceptedCondition;
    private ActionTypeDesign? action, acceptedAction;
    private AiSubject? openSubject;

    public CurrentAIEditStep currentStep { get; private set; }

    protected override AiEdit Sample => new(AIMenuPanel.SampleOwner, null, CurrentAIEditStep.Condition);

    private AiOwner Owner => Subject.Owner;
    private OvAIAction? Order => Subject.Index is { } index ? Owner.Orders[index] : null;

    /// <summary>The chosen one can be accepted.</summary>
    private bool IsListed => currentStep == CurrentAIEditStep.Condition
        ? condition is { ConditionTypeCategory: ConditionTypeCategory.None } || (condition != null && openSubject == SubjectOf(condition))
        : action != null && condition != null && AiOffer.Actions(Owner, condition).Contains(action);

    /// <summary>Both halves of the order are chosen, but nobody follows it yet.</summary>
    private bool WaitsToBeGiven => condition != null && action != null
        && (Order?.ConditionTypeDesign, Order?.ActionTypeDesign) != (condition, action);

    public override void ShowMenu()
    {
        condition = Order?.ConditionTypeDesign;
        action = Order?.ActionTypeDesign;
        ShowAISetupMenu(Subject.Step, updated: true);
        base.ShowMenu();
    }

    /// <summary>Draws a step. Updated, what is chosen by now counts as accepted from the next one on.</summary>
    public void ShowAISetupMenu(CurrentAIEditStep step, bool updated)
    {
        TutorialManager.Instance.ShowTip(step == CurrentAIEditStep.Condition ? TutorialTip.Condition : TutorialTip.Action);
        currentStep = step;
        openSubject = condition is { ConditionTypeCategory: not ConditionTypeCategory.None } ? SubjectOf(condition)
            : IsLesson ? firstSubject : null;
        aiSelectionsPanel.Scroll = default;
        Draw();
        if (updated) Accept();
        SceneObject? chosen = step == CurrentAIEditStep.Action
            ? leftContainer.Children.FirstOrDefault(button => button.Name == AIEditSelectionButton.NameOfAction(action?.ActionTypeId ?? 0))
            : openSubject != null ? selectedContainer : null;
        if (chosen != null) SnapTo(chosen);
    }

    public void AIMenuSetupConditionTabClicked() => ShowStep(CurrentAIEditStep.Condition);
    public void AIMenuSetupActionTabClicked() => ShowStep(CurrentAIEditStep.Action);

    public void AIMenuSetupReadyTabClicked()
    {
        SoundManager.Instance.PlaySound("RoomSelection.ogg");
        currentStep = CurrentAIEditStep.Confirm;
        Draw();
    }

    public void ConfirmAISelectionClicked() => ConfirmAISelection();

    /// <summary>Sends the order to the server.</summary>
    public void ConfirmAICommand()
    {
        if (condition == null || action == null) return;
        Action<Outcome> ended = this.WaitThen(base.BackButtonPressed);
        if (Subject.Index is { } index) Owner.Edit(index, condition, action, ended);
        else Owner.Create(condition, action, ended);
    }

    public override void BackButtonPressed() => AskFirst(base.BackButtonPressed);
    public override void HandleClose() => AskFirst(base.HandleClose);

    private void AskFirst(Action leave)
    {
        if (WaitsToBeGiven) AlertController.AskToDiscard(leave);
        else leave();
    }

    private static AiSubject SubjectOf(ConditionTypeDesign design) => new(design.ConditionTypeCategory, design.ConditionTypeParameter);

    private void ShowStep(CurrentAIEditStep step)
    {
        SoundManager.Instance.PlaySound("RoomSelection.ogg");
        ShowAISetupMenu(step, updated: false);
    }

    private void Accept()
    {
        acceptedCondition = condition;
        acceptedAction = action;
    }

    private void ConfirmAISelection()
    {
        if (!IsListed) return;
        if (currentStep == CurrentAIEditStep.Condition)
        {
            ShowAISetupMenu(CurrentAIEditStep.Action, updated: true);
            return;
        }
        Accept();
        currentStep = CurrentAIEditStep.Confirm;
        Draw();
    }

    /// <summary>Opens or closes what conditions can be about. A condition that has something in common with it stays chosen.</summary>
    private void SelectAIConditionCategory(AiSubject subject)
    {
        SoundManager.Click();
        if (condition != null && condition.ConditionTypeCategory != subject.Category
            && condition.ConditionTypeParameter != subject.Parameter)
            condition = null;
        openSubject = openSubject == subject ? null : subject;
        Draw();
        SnapTo(openSubject != null ? selectedContainer : leftContainer);
    }

    private static bool IsLesson => TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep > TutorialStep.EndPhase;

    /// <summary>The second press accepts, but not for those who are just shown the button that does.</summary>
    private void ConfirmByPress()
    {
        if (!IsLesson) ConfirmAISelection();
    }

    private void AIMenuSetupSelectionClicked(ConditionTypeDesign chosen)
    {
        SoundManager.Click();
        if (condition == chosen)
        {
            ConfirmByPress();
            return;
        }
        condition = chosen;
        if (chosen.ConditionTypeCategory == ConditionTypeCategory.None) openSubject = null;
        TutorialManager.Instance.StepComplete(TutorialStep.TapAICondition);
        Draw();
    }

    private void AIMenuSetupSelectionClicked(ActionTypeDesign chosen)
    {
        SoundManager.Click();
        if (action == chosen)
        {
            ConfirmByPress();
            return;
        }
        action = chosen;
        if (TipOf(chosen.ActionTypeCategory) is { } tip) TutorialManager.Instance.ShowTip(tip);
        TutorialManager.Instance.StepComplete(TutorialStep.TapAIAction);
        Draw();
    }

    private static TutorialTip? TipOf(ActionTypeCategory category) => category switch
    {
        ActionTypeCategory.UseSpecialPower => TutorialTip.AbilityAI,
        ActionTypeCategory.SetItem => TutorialTip.ItemAI,
        ActionTypeCategory.SetPower => TutorialTip.PowerAI,
        _ => null,
    };
}
