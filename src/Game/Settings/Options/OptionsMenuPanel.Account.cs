using Orvane.Game.Settings.Account;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Settings.Options;

/// <summary>The form with which a player gets an account, or comes back to one.</summary>
public sealed partial class OptionsMenuPanel
{
    private SceneObject formPanel = null!, emailUpdateCheckboxPanel = null!, forgotPasswordButton = null!;
    private Text formTitleText = null!, confirmButtonText = null!, emailErrorText = null!, passwordErrorText = null!,
        ownerText = null!;
    private TextField emailField = null!, passwordField = null!;
    private Button passwordVisibilityToggle = null!;
    private Toggle emailUpdateCheckbox = null!;

    /// <summary>The form signs in to an account; otherwise it makes one.</summary>
    private bool loginMenuOpen;

    /// <summary>Somebody else may sit here, and take the account for their own.</summary>
    private static string Owner => "This account belongs to {0}'s ship.".Translate(My.User.Name);

    public void LoginButtonPressed()
    {
        if (My.User.HasUserRegisterAccount) ShowLoginMenu();
        else AlertController.ShowAlert("WARNING!".Translate(),
            "Your account has not yet been registered. If you log in to another account on this device before registering your account, you will not be able to return to this ship!".Translate()
                + $"\n\n{Owner}",
            closeAction: ShowLoginMenu);
    }

    public void ShowLoginMenu()
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        ShowForm(logsIn: true, "Account Login", "Login");
    }

    /// <summary>Turns to the page on which a new player gets an account.</summary>
    public void ShowRegisterMenu() => ShowForm(logsIn: false, "Register New Account", "Register");

    public void RegisterNewAccountClicked()
    {
        if (HasEmail) CreateNewAccount();
        else ShowRegisterMenu();
    }

    public void CreateNewAccount() => AlertController.AskForNewJourney(My.User.Email, ConfirmNewAccountCreation);

    public void ConfirmNewAccountCreation() => Users.NewAccount(NewAccountComplete);

    public void ConfirmLoginRegister()
    {
        string email = emailField.Value, password = passwordField.Value;
        string wrongEmail = TestEmail.FaultOf(email);
        string wrongPassword = wrongEmail.Length == 0 && !loginMenuOpen && password.Trim().Length < Registration.ShortestPassword
            ? $"{TryAgain("Invalid password.")}\n{"A password has at least {0} letters.".Translate(Registration.ShortestPassword)}" : "";
        emailErrorText.Value = wrongEmail;
        passwordErrorText.Value = wrongPassword;
        if (wrongEmail.Length + wrongPassword.Length > 0) return;
        if (loginMenuOpen) Users.LoginExistingAccount(email, password, AlertController.WaitForAnswer(AccountLogin));
        else Users.RegisterAccount(email, password, emailUpdateCheckbox.IsOn, AlertController.WaitForAnswer(AccountRegister));
    }

    public void CloseLoginRegisterMenu() => ShowPart(mainPanel);

    public void ForgotPasswordClicked()
    {
        if (TestEmail.IsEmail(emailField.Value)) AlertController.AskForNewPassword(emailField.Value, passwordField);
        else emailErrorText.Value = TestEmail.WrongAddress;
    }

    public void TogglePasswordVisibility() => PasswordVisibility.Toggle(passwordField, passwordVisibilityToggle);

    private void ShowForm(bool logsIn, string title, string confirm)
    {
        loginMenuOpen = logsIn;
        ShowPart(formPanel);
        emailUpdateCheckboxPanel.Active = !logsIn && Configuration.Deployment.MailsNews;
        forgotPasswordButton.Active = logsIn;
        ownerText.Object.Active = !logsIn;
        ownerText.Value = Owner;
        formTitleText.Value = title.Translate();
        confirmButtonText.Value = confirm.Translate();
        emailField.Value = passwordField.Value = "";
        emailErrorText.Value = passwordErrorText.Value = "";
        emailField.Select();
    }

    private void AccountLogin(Outcome ended)
    {
        if (ended.Succeeded) AccountChange.AfterAccountChange();
        else Refuse(LoginPanel.Explain(ended.Error), TryAgain("Login Failed."));
    }

    private void AccountRegister(Outcome ended)
    {
        if (!ended.Succeeded)
        {
            Refuse(ended.Message, ended.Message);
            return;
        }
        if (this.Exists())
        {
            registerButtonText.Value = "New Account".Translate();
            ShowPart(mainPanel);
        }
        // The button that it showed now begins another captain.
        if (IsLesson) TutorialManager.Instance.FadeOutTutorial();
        // They may have mistyped it, and somebody else may sign in here next.
        string email = My.User.Email.WithoutMarks();
        AlertController.ShowAlert("Registration Complete".Translate(),
            Configuration.Deployment.ProgressFolder is { Length: > 0 } folder
                ? "You come back to this ship with {0} and your password. On another computer you need this folder as well:\n{1}"
                    .Translate(email, folder)
                : "You come back to this ship with {0} and your password, wherever you join this server.".Translate(email));
    }

    private static void NewAccountComplete(Outcome ended)
    {
        if (ended.Succeeded) AccountChange.AfterAccountChange();
        else AlertController.ShowFailure(ended);
    }

    private void Refuse(string message, string beside)
    {
        AlertController.ShowError(message);
        if (this.Exists()) emailErrorText.Value = beside;
    }

    private static string TryAgain(string fault) => $"{fault.Translate()} {"Please try again.".Translate()}";
}
