using Orvane.Game.Net.Account;

namespace Orvane.Game.Settings.Account;

/// <summary>Asks for the password of an address again when the stored session is refused.</summary>
public sealed class JWTLoginMenuPanel : MenuPanel<string>, IKeyListener
{
    private Text loginEmailText = null!, loginPasswordErrorText = null!;
    private TextField loginPasswordTextField = null!;
    private Button loginButton = null!, newAccountButton = null!, loginPasswordVisibilityToggle = null!;

    protected override string Sample => "captain@orvane.example";

    public void SetEmailAddress(string email) => loginEmailText.Value = $"{"Email".Translate()}: {email.WithoutMarks()}";

    public override void ShowMenu()
    {
        base.ShowMenu();
        closeButton?.Active = false;
        SetEmailAddress(Subject);
        loginPasswordTextField.Value = loginPasswordErrorText.Value = "";
        loginPasswordTextField.Select();
    }

    public void ConfirmLogin()
    {
        Allow(false);
        UserManager.Instance.UserKeyPasswordAuthorize(UserManager.Instance.deviceKey, loginPasswordTextField.Value, ended =>
        {
            if (ended.Succeeded) Restart();
            else if (this.Exists())
            {
                string reason = ended.Error.ErrorCode == ErrorCode.TooManyTries ? ended.Message : "Please try again.".Translate();
                loginPasswordErrorText.Value = $"{"Login Failed.".Translate()} {reason}";
                Allow(true);
            }
        });
    }

    public void NewAccountPressed() => AlertController.AskForNewJourney(Subject, BeginAnew);

    public void ForgotPasswordPressed() => AlertController.AskForNewPassword(Subject, loginPasswordTextField);

    public void TogglePasswordVisibility() => PasswordVisibility.Toggle(loginPasswordTextField, loginPasswordVisibilityToggle);

    /// <summary>Without an answer there is no game, so the panel stays until the game starts anew.</summary>
    public override void CloseMenu() { }

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter) || !isFocused || !AlertController.IsInputAvailable) return false;
        return loginButton.TryClick();
    }

    /// <summary>The device gets a key that no account has yet.</summary>
    private void BeginAnew()
    {
        Allow(false);
        UserManager.Instance.GenerateNewDeviceKeyFromServer(isNew =>
        {
            if (isNew)
            {
                Restart();
                return;
            }
            AlertController.ShowError("Unable to create new account. Please contact support.".Translate());
            if (this.Exists()) Allow(true);
        });
    }

    private void Allow(bool isAllowed) =>
        loginButton.Interactable = newAccountButton.Interactable = loginPasswordTextField.Interactable = isAllowed;

    private static void Restart()
    {
        NotificationController.Instance().CancelAllNotifications();
        GameController.ReloadGame();
    }
}
