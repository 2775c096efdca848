using Orvane.Game.Net.Account;

namespace Orvane.Game.Settings.Account;

/// <summary>Signs in to another account than the device's own, with address and password.</summary>
public sealed class LoginPanel : Component, IKeyListener
{
    private TextField loginEmailTextField = null!, loginPasswordTextField = null!;
    private Text loginEmailErrorText = null!, loginPasswordErrorText = null!;
    private Button loginPasswordVisibilityToggle = null!;
    private Action? cancelAction;

    /// <summary>Why a login was refused. The game's own server takes the address of a captain from elsewhere for a wrong one.</summary>
    public static string Explain(OvServerMessage refusal) =>
        // Whoever has to wait, or has lost the server, may be right.
        refusal is { IsRefusal: true, ErrorCode: ErrorCode.NoError } && Configuration.Deployment.ProgressFolder is { Length: > 0 } folder
            ? $"{refusal.Message}\n\n{"Is your ship on another computer? Close the game, put this folder aside, and the same one from there in its place:\n{0}".Translate(folder)}"
            : refusal.Message;

    /// <summary>Clears the fields. The panel's object is for the caller to show.</summary>
    public void ShowLogin(Action? cancelAct = null)
    {
        loginEmailTextField.Value = loginPasswordTextField.Value = "";
        loginEmailErrorText.Value = loginPasswordErrorText.Value = "";
        loginEmailTextField.Select();
        cancelAction = cancelAct;
        Object.Interactable = true;
    }

    public void ConfirmLogin()
    {
        string email = loginEmailTextField.Value;
        loginPasswordErrorText.Value = "";
        loginEmailErrorText.Value = TestEmail.FaultOf(email);
        if (loginEmailErrorText.Value.Length > 0) return;
        Object.Interactable = false;
        UserManager.Instance.LoginExistingAccount(email, loginPasswordTextField.Value, AccountLogin);
    }

    public void CloseLoginPanel()
    {
        if (!Object.Interactable) return;
        SoundManager.Click();
        cancelAction?.Invoke();
        Object.Active = false;
    }

    public void ForgotPasswordPressed()
    {
        if (TestEmail.IsEmail(loginEmailTextField.Value))
            AlertController.AskForNewPassword(loginEmailTextField.Value, loginPasswordTextField);
        else loginEmailErrorText.Value = TestEmail.WrongAddress;
    }

    public void TogglePasswordVisibility() => PasswordVisibility.Toggle(loginPasswordTextField, loginPasswordVisibilityToggle);

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter) || !Object.Interactable || AlertController.IsCovered(Object)) return false;
        SoundManager.Click();
        ConfirmLogin();
        AlertController.UpdateInputDelayDate();
        return true;
    }

    private void AccountLogin(Outcome ended)
    {
        Object.Interactable = true;
        if (ended.Succeeded)
        {
            Object.Active = false;
            AccountChange.AfterAccountChange();
            return;
        }
        AlertController.ShowError(Explain(ended.Error));
        loginEmailErrorText.Value = $"{"Login Failed.".Translate()} {"Please try again.".Translate()}";
    }
}
