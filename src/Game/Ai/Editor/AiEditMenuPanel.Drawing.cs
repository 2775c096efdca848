using Orvane.Game.Ai.Owners;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Ai.Editor;

/// <summary>The three steps above, and what can be chosen below them.</summary>
public sealed partial class AiEditMenuPanel
{
    private static readonly Color done = ColorHelper.Lime, undone = new(1, 0.3f, 0.3f), current = ColorHelper.Cyan;

    public Button actionTab = null!, readyTab = null!;
    public Text conditionTabText = null!, actionTabText = null!, readyTabText = null!;
    public Image conditionFrame = null!, actionFrame = null!, readyFrame = null!, readyIcon = null!, confirmFrame = null!;
    public TabLineAnimator conditionLine = null!, actionLine = null!;

    /// <summary>Both halves have been accepted, and the action goes with the condition.</summary>
    private bool IsReady =>
        condition != null && action != null && condition == acceptedCondition && action == acceptedAction
        && AiOffer.Actions(Owner, condition).Contains(action);

    private void Draw()
    {
        bool isLast = currentStep == CurrentAIEditStep.Confirm;
        confirmPanel.Active = isLast;
        descriptionPanel.Active = aiSelectionsPanel.Object.Active = confirmButton.Object.Active = !isLast;
        if (currentStep == CurrentAIEditStep.Condition) DrawConditions();
        else if (currentStep == CurrentAIEditStep.Action) DrawActions();
        selectedContainer.Active = innerContainer.Active = rightContainer.Active = openSubject != null
            && currentStep == CurrentAIEditStep.Condition;
        leftContainer.Alpha = rightContainer.Alpha = selectedContainer.Active ? Dimmed : 1;

        string words = (currentStep == CurrentAIEditStep.Condition ? condition?.ConditionTypeDescription : action?.ActionTypeDescription)
            ?? "";
        descriptionText.Value = words.Length > 0
            ? words.Translate()
            : (currentStep == CurrentAIEditStep.Condition ? "When shall it be done?" : "What shall be done then?").Translate();
        if (currentStep == CurrentAIEditStep.Action && action is { ActionTypeCategory: ActionTypeCategory.UseSpecialPower }
            && Owner is CrewOwner { Member.Level: < CrewLevels.FirstAbility })
            descriptionText.Value += $" {"They can do this from level {0} on.".Translate(CrewLevels.FirstAbility)}";
        confirmConditionText.Value = condition?.ConditionTypeName ?? "";
        confirmActionText.Value = Owner.GetActionTypeName(action);
        confirmButton.Interactable = IsListed;
        confirmIcon.SetImageSprite(Sign(IsListed), nativeSize: false);
        confirmFrame.Color = IsListed ? done : undone;
        UpdateTabButtonStates();
    }

    /// <summary>What lies before the opened subject stays on its left, the rest makes room on its right.</summary>
    private void DrawConditions()
    {
        ConditionTypeDesign? always = AIManager.Instance.GetConditionTypeByID(OrderList.Always);
        if (always == null) GameRun.Current.Log.Warning("The tables have no order that always holds.");
        IGrouping<AiSubject, ConditionTypeDesign>[] subjects = [.. AiOffer.Conditions(Owner)];
        int open = Array.FindIndex(subjects, subject => subject.Key == openSubject);
        int before = open < 0 ? subjects.Length : open;
        Show(leftContainer, always == null ? [] : [always]);
        Show(leftContainer, subjects.Take(before));
        Show(selectedContainer, subjects.Skip(before).Take(1));
        Show(innerContainer, (subjects.Skip(before).FirstOrDefault() ?? Enumerable.Empty<ConditionTypeDesign>())
            .Where(design => !IsLesson || openSubject != firstSubject || design.ConditionTypeId == Lessons.RoomIsDamaged));
        Show(rightContainer, subjects.Skip(before + 1));
    }

    private void DrawActions()
    {
        Show(leftContainer, Enumerable.Empty<IGrouping<AiSubject, ConditionTypeDesign>>());
        selectionButtonTemplate.Fill(leftContainer, condition == null ? [] : AiOffer.Actions(Owner, condition),
            (AIEditSelectionButton button, ActionTypeDesign design) =>
            {
                button.Show(design, Owner);
                Bind(button, design == action, () => AIMenuSetupSelectionClicked(design));
            });
    }

    private void Show(SceneObject container, IEnumerable<ConditionTypeDesign> conditions) =>
        selectionButtonTemplate.Fill(container, conditions, (AIEditSelectionButton button, ConditionTypeDesign design) =>
        {
            button.Show(design);
            Bind(button, design == condition, () => AIMenuSetupSelectionClicked(design));
        });

    private void Show(SceneObject container, IEnumerable<IGrouping<AiSubject, ConditionTypeDesign>> subjects) =>
        categoryButtonTemplate.Fill(container, subjects,
            (AIEditConditionCategoryButton button, IGrouping<AiSubject, ConditionTypeDesign> subject) =>
            {
                button.SetCategory(subject.Key.Category, subject.Key.Parameter);
                button.Object.Name = button.buttonText.Value;
                Bind(button, subject.Key == openSubject, () => SelectAIConditionCategory(subject.Key));
            });

    private static void Bind(AIEditButtonBase button, bool isChosen, Action pressed)
    {
        button.SetFocus(isChosen);
        button.Pressed = pressed;
    }

    /// <summary>Brings a part of the strip into view, with a little of what stands before it.</summary>
    private void SnapTo(SceneObject target)
    {
        if (!target.Active) return;
        // What has just been filled has no place yet.
        LayoutPass.Run(Object);
        Box content = aiSelectionsPanel.Content.Box;
        float left = content.FromScreen(Vector2.Transform(new(target.Box.Rect.X, 0), target.Box.ToScreen)).X - content.Rect.X;
        // What opens needs room to its right, too.
        bool isInView = target != selectedContainer && left >= aiSelectionsPanel.Scroll.X
            && left + target.Box.Size.X <= aiSelectionsPanel.Scroll.X + aiSelectionsPanel.Box.Size.X;
        if (!isInView) aiSelectionsPanel.Scroll = new(Math.Max(0, left - (target.Box.Size.X / 2)), 0);
    }

    private void UpdateTabButtonStates()
    {
        actionTab.Interactable = condition != null;
        readyTab.Interactable = IsReady;
        readyIcon.SetImageSprite(Sign(IsReady), nativeSize: false);
        Color first = ColorOf(CurrentAIEditStep.Condition, condition != null);
        Color second = ColorOf(CurrentAIEditStep.Action, action != null);
        Color last = ColorOf(CurrentAIEditStep.Confirm, IsReady);
        conditionTabText.Color = conditionFrame.Color = first;
        actionTabText.Color = actionFrame.Color = second;
        readyTabText.Color = readyFrame.Color = last;
        Animate(conditionLine, first, second, runs: true);
        Animate(actionLine, second, last, condition != null);
    }

    private Color ColorOf(CurrentAIEditStep step, bool isDone) => step == currentStep ? current : isDone ? done : undone;

    private static void Animate(TabLineAnimator line, Color from, Color to, bool runs)
    {
        line.startColor = line.midColor = from;
        line.targetColor = to;
        if (!runs)
        {
            line.StopAnimation();
            foreach (Image arrow in line.lineArrows) arrow.Color = from;
        }
        else if (!line.animating) line.BeginAnimation();
    }

    private static SpriteDesign? Sign(bool isGood) => SpriteManager.GetSpriteByKey(isGood ? "AISettingButtonTick" : "AISettingButtonCross");
}
