namespace Orvane.Game.Engine.Media.States;

/// <summary>Switches a piece of a screen between two looks. Until the first switch it is as its template made it.</summary>
public sealed class UIStateController : Component
{
    public UIStateType curType;

    public UIStateElements highlightStateElement { get; } = new();
    public UIStateElements nonHighlightStateElement { get; } = new();

    public void UpdateUIState(UIStateType stateType)
    {
        if (stateType == curType) return;
        if (stateType == UIStateType.Highlight) highlightStateElement.UpdateUI();
        if (stateType == UIStateType.Normal) nonHighlightStateElement.UpdateUI();
        curType = stateType;
    }
}
