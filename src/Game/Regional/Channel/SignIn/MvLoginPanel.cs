namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Signs in to one of the operator's accounts by its name or mail address.</summary>
public sealed class MvLoginPanel : SignInPanel<MossvaleSDK>
{
    private TextField loginEmailTextField = null!, loginPasswordTextField = null!;
    private Text errorText = null!;

    /// <summary>Nobody gets any further without signing in, so this asks whether to quit.</summary>
    public override void CloseMenu() => AlertController.ShowQuitDialog();

    public override void Confirm()
    {
        SoundManager.Click();
        errorText.Value = loginEmailTextField.Value.Length == 0 ? "请输入用户名或邮箱".Translate() : "";
        if (errorText.Value.Length > 0) return;
        Object.Interactable = false;
        Subject.SignIn(loginEmailTextField.Value, loginPasswordTextField.Value, this.WhileHere(ended =>
        {
            Object.Interactable = true;
            if (ended.Succeeded) return;
            AlertController.ShowError(ended.Message);
            errorText.Value = $"{"Login Failed.".Translate()} {"Please try again.".Translate()}";
        }));
    }

    public void RegisterAccount()
    {
        SoundManager.Click();
        MvRegisterLoginPanel.Open(Subject);
    }
}
