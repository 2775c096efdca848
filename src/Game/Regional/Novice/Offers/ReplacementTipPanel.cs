/*
 * Asks the player to confirm an action: Init supplies text and action, and the OK button runs the
 * action before closing.
 */
namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Asks before something is made up for.</summary>
public sealed class ReplacementTipPanel : MenuPanel
{
    private Text desText = null!;
    private Action? confirmed;

    public void Init(string des, Action? action)
    {
        desText.Value = des;
        confirmed = action;
    }

    public void OnClickOkButton()
    {
        confirmed?.Invoke();
        HandleClose();
    }
}
