/*
 * Passes a fixed index to another controller when the look is applied, without forcing the update.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record MultiUIStateElement(MultiUIStateController StateController, int stateIndex) : IElement
{
    public void UpdateUI()
    {
        if (StateController.Exists()) StateController.UpdateUIState(stateIndex, forceUpdate: false);
    }
}
