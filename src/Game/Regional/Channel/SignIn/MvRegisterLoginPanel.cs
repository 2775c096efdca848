using Orvane.Game.Settings.Account;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Makes an account with the operator.</summary>
public sealed class MvRegisterLoginPanel : SignInPanel<MossvaleSDK>
{
    private const int PhoneDigits = 11;

    private TextField accountField = null!, phoneField = null!, emailField = null!, passwordField = null!, confirmationField = null!;
    private Text errorText = null!;

    public override void Confirm()
    {
        SoundManager.Click();
        errorText.Value = string.Join('\n', Objections().Select(static objection => objection.Translate()));
        if (errorText.Value.Length > 0) return;
        Object.Interactable = false;
        Subject.Register(accountField.Value, emailField.Value, passwordField.Value, phoneField.Value, this.WhileHere(ended =>
        {
            Object.Interactable = true;
            if (ended.Succeeded) return;
            AlertController.ShowError(ended.Message);
            errorText.Value = $"{"Registration Failed.".Translate()} {"Please try again.".Translate()}";
        }));
    }

    /// <summary>All at once, so that nobody has to try five times.</summary>
    private IEnumerable<string> Objections()
    {
        if (accountField.Value.Length == 0) yield return "请输入正确的用户名";
        if (phoneField.Value.Length != PhoneDigits) yield return "请输入正确的手机号码";
        if (!TestEmail.IsEmail(emailField.Value)) yield return "请输入正确的邮箱地址";
        if (passwordField.Value.Length == 0) yield return "密码不能为空";
        else if (passwordField.Value != confirmationField.Value) yield return "两次密码不一致";
    }
}
