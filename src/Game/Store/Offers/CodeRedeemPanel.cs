namespace Orvane.Game.Store.Offers;

/// <summary>Takes the code of a gift, which then comes as a letter.</summary>
public sealed class CodeRedeemPanel : MenuPanel
{
    private Button confirmButton = null!;
    private TextField codeInputField = null!;

    public void OnCodeInputValueChanged() => confirmButton.Interactable = !string.IsNullOrWhiteSpace(codeInputField.Value);

    public void ConfirmCode()
    {
        confirmButton.Interactable = codeInputField.Interactable = false;
        RewardManager.Instance.RedeemCode(codeInputField.Value, CodeConfirmed);
    }

    /// <summary>Whoever has closed the panel meanwhile still wants to know.</summary>
    private void CodeConfirmed(Outcome ended)
    {
        if (this.Exists())
        {
            codeInputField.Interactable = true;
            OnCodeInputValueChanged();
        }
        if (ended.Succeeded)
            AlertController.ShowAlert("Code Successfully Redeemed".Translate(),
                "Your redeemed rewards have been sent to your inbox!".Translate(), closeAction: () =>
                {
                    if (this.Exists()) HandleClose();
                });
        else AlertController.ShowError(ended.Message);
    }
}
