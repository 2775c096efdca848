/*
 * Checks the entries for a new account and hands them to the channel's Register. Confirm shows
 * every line that Objections yields and stops there if any came; otherwise it locks the form until
 * the answer arrives. A failure unlocks it and leaves the entries for another try.
 */
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Makes an account with the operator.</summary>
public sealed class MvRegisterLoginPanel : SignInPanel<MossvaleSDK>
{
    private const int PhoneDigits = 11;

    private TextField loginAccountTextField = null!, loginNumberTextField = null!, loginEmailTextField = null!,
        loginPasswordTextField = null!, loginPasswordConfirmTextField = null!;
    private Text loginErrorText = null!;

    public override void Confirm()
    {
        SoundManager.Click();
        // Joining no objections gives an empty text, which both clears the errors of the last try
        // and tells the next line that nothing is wrong.
        loginErrorText.Value = string.Join('\n', Objections().Select(static objection => objection.Translate()));
        if (loginErrorText.Value.Length > 0) return;
        Object.Interactable = false;
        Subject.Register(loginAccountTextField.Value, loginEmailTextField.Value, loginPasswordTextField.Value,
            loginNumberTextField.Value, this.WhileHere(ended =>
            {
                Object.Interactable = true;
                if (ended.Succeeded) return;
                AlertController.ShowError(ended.Message);
                loginErrorText.Value = $"{"Registration Failed.".Translate()} {"Please try again.".Translate()}";
            }));
    }

    /// <summary>All objections at once, so that nobody has to try five times.</summary>
    private IEnumerable<string> Objections()
    {
        if (loginAccountTextField.Value.Length == 0) yield return "请输入正确的用户名";
        if (loginNumberTextField.Value.Length != PhoneDigits) yield return "请输入正确的手机号码";
        if (!TestEmail.IsEmail(loginEmailTextField.Value)) yield return "请输入正确的邮箱地址";
        // These two exclude each other. An empty password beside a filled confirmation counts as a
        // mismatch, so the second message comes only when both fields are empty.
        if (loginPasswordTextField.Value != loginPasswordConfirmTextField.Value) yield return "两次密码不一致";
        else if (loginPasswordTextField.Value.Length == 0) yield return "密码不能为空";
    }
}
