using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai;

/// <summary>An order in the list of all orders that somebody has.</summary>
public sealed class AIMenuSelection : ListRow<OvAIAction>, IPointerListener
{
    public SceneObject moveButton = null!, deleteButton = null!;
    public Text conditionText = null!, actionText = null!;

    /// <summary>The order's place in the record.</summary>
    public int index => Record.Index;

    private AIMenuPanel aiMenu => Object.GetAbove<AIMenuPanel>()!;

    public void SelectCondition() => aiMenu.AIConditionSelectionClicked(index);
    public void SelectAction() => aiMenu.AIActionSelectionClicked(index);
    public void DeleteAction() => aiMenu.DeleteAICommand(index);

    /// <summary>Wherever the order is taken hold of, it is dragged. A hand that slips sideways on a button still presses it.</summary>
    void IPointerListener.OnPointer(PointerEvent e)
    {
        if (e.Moment == PointerMoment.DragStart && Math.Abs(e.Delta.X) > Math.Abs(e.Delta.Y) && e.Target.GetAbove<Button>() != null) return;
        if (e.Moment is PointerMoment.DragStart or PointerMoment.Drag or PointerMoment.DragEnd) DragMoveAction(e);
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
        // It begins where the order was pressed.
        else aiMenu.DragMoveAICommandEx(this, e.Moment == PointerMoment.DragStart ? e.Pixel - e.Delta : e.Pixel);
    }
}
