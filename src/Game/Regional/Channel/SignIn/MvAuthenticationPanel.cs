/*
 * Collects the player's real name and identity number and sends them to the operator together with
 * the account's phone number. Confirm checks the entries, locks the form and starts the request;
 * AuthenticationResult unlocks it, then either signs in with the token of the reply or shows the
 * operator's message. OnEnable and OnDisable tell the download scene whether its button for this
 * form has to be there, with isShown as the state they share with HandleClose.
 */
using Orvane.Game.Net.Account;
using Orvane.Game.Settings.Account;
using Orvane.Game.Startup;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Asks who the player is: the law wants to know before they play.</summary>
public sealed class MvAuthenticationPanel : SignInPanel<MossvaleAndroidSDK>
{
    private TextField authenticationNameTextField = null!, authenticationIDTextField = null!;

    public override void ShowMenu()
    {
        SoundManager.Click();
        base.ShowMenu();
    }

    /// <summary>
    /// Only hides the panel: the loading scene brings it back. Nobody waits for it meanwhile. The key leaves the game, and asks first
    /// where the panel can't be seen.
    /// </summary>
    public override void HandleClose()
    {
        if (IsByKey)
        {
            if (Object.Active) OnClickCancleButton();
            else AlertController.ShowQuitDialog();
            return;
        }
        // The object goes off while isShown is still true, so that an OnDisable run by this
        // assignment shows the button that leads back. With the two lines swapped it would pass
        // false.
        Object.Active = false;
        isShown = false;
    }

    public override void CloseMenu() => HandleClose();

    public void OnClickCancleButton()
    {
        SoundManager.Click();
        Subject.QuitGame();
    }

    public override void Confirm()
    {
        SoundManager.Click();
        string name = authenticationNameTextField.Value, id = authenticationIDTextField.Value, phone = Subject.Account;
        // The identity number is checked first, so with both entries wrong the player hears only
        // of the number.
        string? objection = !TestEmail.IsIdCardNumber(id) ? "请检查身份证信息是否正确" : string.IsNullOrWhiteSpace(name) ? "请检查姓名是否正确" : null;
        if (objection != null)
        {
            AlertController.ShowAlert("您好".Translate(), objection.Translate());
            return;
        }
        Object.Interactable = false;
        // The sign fixes its time when it is made and hashes name before id. The request has to
        // carry that same time and the same values, or the two won't match.
        OperatorSign sign = new(Configuration.Deployment.OperatorWords.NameCheck, phone, name, id);
        UserManager.Instance.RealNameAuthentication(phone, sign.Time, name, id, sign.Sign, this.WhileHere<string>(AuthenticationResult));
    }

    protected override void OnEnable()
    {
        isShown = true;
        DownloadSceneController.Instance?.ShowAuthenticationButton(false, Object);
    }

    protected override void OnDisable() => DownloadSceneController.Instance?.ShowAuthenticationButton(isShown, Object);

    private void AuthenticationResult(Outcome<string> ended)
    {
        Object.Interactable = true;
        // A request that failed only unlocks the form, and the entries stay for another try.
        if (!ended.Succeeded) return;
        OperatorReply reply = OperatorReply.Read(ended);
        if (reply.SignsIn) CloseMenu(() => Subject.AccountLogin(reply.Token));
        else AlertController.ShowAlert("您好".Translate(), reply.Msg, closeAction: reply.WantsNewSignIn ? SignInAnew : null);
    }

    private void SignInAnew() => CloseMenu(() =>
    {
        // It waits for this form only.
        MvPhoneLoginPanel.Shown?.CloseMenu(null);
        Subject.SwitchAccountLogin();
    });
}
