namespace Orvane.Game.Store.Offers;

/// <summary>Takes the code of a gift, which then comes as a letter.</summary>
public sealed class CodeRedeemPanel : MenuPanel
{
    private Button confirmButton = null!;
    private TextField codeInputField = null!;

    public void OnCodeInputValueChanged() => confirmButton.Interactable = !string.IsNullOrWhiteSpace(codeInputField.Value);

    public void ConfirmCode()
    {
        confirmButton.Interactable = false;
        RewardManager.Instance.RedeemCode(codeInputField.Value, this.WhileHere(CodeConfirmed));
    }

    private void CodeConfirmed(Outcome ended)
    {
        OnCodeInputValueChanged();
        if (ended.Succeeded)
            AlertController.ShowAlert("Code Successfully Redeemed".Translate(),
                "Your redeemed rewards have been sent to your inbox!".Translate(), closeAction: HandleClose);
        else AlertController.ShowError(ended.Message);
    }
}
