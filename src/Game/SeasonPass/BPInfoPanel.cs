namespace Orvane.Game.SeasonPass;

/// <summary>The card of a crew member or an item, with a button for whoever opened it.</summary>
public abstract class BPInfoPanel : MenuPanel
{
    public SceneObject actionPanel = null!;
    public Text actionButtonText = null!, actionDescriptionText = null!;

    private Action? buttonAction;

    /// <summary>Without an action there is no button. The action runs when the card has closed.</summary>
    public void SetActionButton(Action? action, string actionButtonText, string actionDescriptionTextString)
    {
        buttonAction = action;
        actionPanel.Active = action != null;
        this.actionButtonText.Value = actionButtonText;
        actionDescriptionText.Value = actionDescriptionTextString;
    }

    public void ActionButtonClicked() => CloseMenu(buttonAction);
}
