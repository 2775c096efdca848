namespace Orvane.Game.Regional.LiveOps;

/// <summary>The column of activities at home.</summary>
public sealed partial class ActivityButtonPanel : Component
{
    /// <summary>After a purchase some of the buttons are no longer needed.</summary>
    public void RefreshActivityButtonsActive(bool success) => Pending.Note();

    /// <summary>The player has the reward for their good word: the button goes.</summary>
    public void RefreshHaoPingButton(bool remove) => Pending.Note();

    /// <summary>Lights a badge that the player has not looked at today.</summary>
    public void SetActivityLoginRedPoint(string redPointName) => Pending.Note();
}
