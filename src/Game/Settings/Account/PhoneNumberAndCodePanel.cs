using Orvane.Game.Regional.Channel.SignIn;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Settings.Account;

/// <summary>Asks for a phone number and the code that was sent there, for a reward.</summary>
public sealed partial class PhoneNumberAndCodePanel : MenuPanel
{
    private Button confirmButton = null!;
    private CodeButton codeButton = null!;
    private TextField phoneNumberInputField = null!, codeInputField = null!;
    private Action<bool>? _del;

    /// <summary>Gets true when the reward was given.</summary>
    public void SetActionDel(Action<bool>? del) => _del = del;

    public void GetCode() => codeButton.RequestCode(phoneNumberInputField.Value);

    public void ConfirmCode()
    {
        if (string.IsNullOrWhiteSpace(phoneNumberInputField.Value) || string.IsNullOrWhiteSpace(codeInputField.Value))
        {
            AlertController.ShowAlert("提示".Translate(), "手机号和验证码不能为空".Translate());
            return;
        }
        confirmButton.Interactable = false;
        ActivityService.Instance.GetHaoPingInvitationReward(phoneNumberInputField.Value, codeInputField.Value,
            this.WaitForAnswer<string>(Rewarded));
    }

    private void Rewarded(Outcome<string> ended)
    {
        confirmButton.Interactable = true;
        OperatorReply reply = OperatorReply.Read(ended);
        if (!reply.IsYes)
        {
            AlertController.ShowError(reply.Msg);
            return;
        }
        ActivityManager.Instance.haoPingConfigData?.IsRewarded = 1;
        _del?.Invoke(true);
    }
}
