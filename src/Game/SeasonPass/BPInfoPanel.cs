namespace Orvane.Game.SeasonPass;

/// <summary>The card of a crew member or an item, with a button for whoever opened it.</summary>
public abstract class BPInfoPanel : MenuPanel
{
    /// <summary>Without an action there is no button. The action runs when the card has closed.</summary>
    public void SetActionButton(Action? action, string actionButtonText, string actionDescriptionTextString) => Pending.Note();
}
