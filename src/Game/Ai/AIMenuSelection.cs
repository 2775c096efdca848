using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai;

/// <summary>An order in the list of all orders that somebody has.</summary>
public sealed class AIMenuSelection : Component
{
    public SceneObject highlight = null!, moveButton = null!, deleteButton = null!;
    public Text conditionText = null!, actionText = null!;

    /// <summary>The order's place in the record.</summary>
    public int index;

    private AIMenuPanel? aiMenu;
    private string conditionTypeName = "";

    public void Show(AIMenuPanel menu, OvAIAction line, AiOwner owner)
    {
        aiMenu = menu;
        index = line.Index;
        conditionTypeName = line.ConditionTypeDesign?.ConditionTypeName.Translate() ?? "";
        actionText.Value = owner.NameOf(line.ActionTypeDesign);
        Object.Interactable = Object.AcceptsPointer = AiOwner.MayEdit;
        foreach (PointerMoment moment in (PointerMoment[])[PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd])
            SharedManager.Instance.SetEventTrigger(moveButton, moment, DragMoveAction);
        Number(index);
    }

    /// <summary>For the copy that follows the pointer.</summary>
    public void CopyWords(AIMenuSelection row)
    {
        conditionText.Value = row.conditionText.Value;
        actionText.Value = row.actionText.Value;
    }

    /// <summary>Counts the row by its place on the screen.</summary>
    public void Refresh() => Number(Object.Index);

    private void Number(int place) => conditionText.Value = $"{place + 1}. {conditionTypeName}";

    public void SetHighlightColor(bool enable) => highlight.Active = enable;

    public void SelectCondition() => aiMenu?.AIConditionSelectionClicked(index);
    public void SelectAction() => aiMenu?.AIActionSelectionClicked(index);
    public void DeleteAction() => aiMenu?.DeleteAICommand(index);

    private void DragMoveAction(PointerEvent e)
    {
        e.IsHandled = true;
        if (Object.GetAbove<ClassicAIList>() is { } classic)
        {
            if (e.Moment == PointerMoment.DragEnd) classic.EndDragMoveAICommand(index);
            else classic.DragMoveAICommand(index, e.Pixel);
        }
        else if (e.Moment == PointerMoment.DragEnd) aiMenu?.EndDragMoveAICommandEx(index);
        else aiMenu?.DragMoveAICommandEx(this, e.Pixel);
    }
}
