namespace Orvane.Game.Settings.Account;

public sealed partial class PhoneNumberAndCodePanel
{
    /// <summary>Ends the entry of a code that brings something into the inbox.</summary>
    public void CodeConfirmed(Outcome ended)
    {
        if (ended.Succeeded)
            AlertController.ShowAlert("Code Successfully Redeemed".Translate(),
                "Your redeemed rewards have been sent to your inbox!".Translate(), closeAction: HandleClose);
        else AlertController.ShowError(ended.Message);
    }
}
