using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai;

/// <summary>An order in the list of all orders that somebody has.</summary>
public sealed class AIMenuSelection : ListRow<OvAIAction>
{
    public SceneObject moveButton = null!, deleteButton = null!;
    public Text conditionText = null!, actionText = null!;

    /// <summary>The order's place in the record.</summary>
    public int index => Record.Index;

    private AIMenuPanel aiMenu => Object.GetAbove<AIMenuPanel>()!;

    public void SelectCondition() => aiMenu.AIConditionSelectionClicked(index);
    public void SelectAction() => aiMenu.AIActionSelectionClicked(index);
    public void DeleteAction() => aiMenu.DeleteAICommand(index);

    protected override void Awake()
    {
        base.Awake();
        foreach (PointerMoment moment in new[] { PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd })
            SharedManager.Instance.SetEventTrigger(moveButton, moment, DragMoveAction);
    }

    protected override void Fill(OvAIAction record)
    {
        conditionText.Value = $"{record.Index + 1}. {record.ConditionTypeDesign?.ConditionTypeName}";
        actionText.Value = aiMenu.Owner.GetActionTypeName(record.ActionTypeDesign);
        Object.Interactable = Object.AcceptsPointer = AiOwner.MayEdit;
    }

    private void DragMoveAction(PointerEvent e)
    {
        e.IsHandled = true;
        if (Object.GetAbove<ClassicAIList>() is { } classic)
        {
            if (e.Moment == PointerMoment.DragEnd) classic.EndDragMoveAICommand(index, e.IsCanceled);
            else classic.DragMoveAICommand(index, e.Pixel);
        }
        else if (e.Moment == PointerMoment.DragEnd) aiMenu.EndDragMoveAICommandEx(index, e.IsCanceled);
        else aiMenu.DragMoveAICommandEx(this, e.Pixel);
    }
}
