using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Settings.Account;

/// <summary>Asks for a phone number and the code that was sent there, for a reward.</summary>
public sealed class PhoneNumberAndCodePanel : MenuPanel
{
    private Button confirmButton = null!, codeButton = null!;
    private Text vCodeTimerText = null!;
    private TextField phoneNumberInputField = null!, codeInputField = null!;

    /// <summary>So many seconds until another code can be asked for.</summary>
    public float totalTime = 60;

    private Action<bool>? _del;
    private float currentTime;

    /// <summary>Gets true when the reward was given.</summary>
    public void SetActionDel(Action<bool>? del) => _del = del;

    public void GetCode()
    {
        if (currentTime > 0) return;
        SoundManager.Instance.PlaySound("Click.ogg");
        string phone = phoneNumberInputField.Value;
        if (!TestEmail.IsPhoneNumber(phone))
        {
            AlertController.ShowAlert("您好".Translate(), "请输入正确的手机号码".Translate());
            return;
        }
        codeButton.Interactable = false;
        currentTime = totalTime;
        BaseChannelSDK channel = BaseChannelSDK.Instance;
        var (operation, device) = (Configuration.Deployment.SmsOperation, Configuration.Deployment.SmsDevice);
        string time = (GameRun.Current.Time.GetLocalNow().Ticks / TimeSpan.TicksPerSecond).ToString(CultureInfo.InvariantCulture), store = $"{channel.GetPlatformType()}";
        UserManager.Instance.RequestVerificationCode(phone, time, channel.MD5Encrypt32(operation + phone + time), device, store,
            channel.MD5Encrypt32(operation + phone + time + device + store), GotVerificationCode);
    }

    public void ConfirmCode()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        if (string.IsNullOrWhiteSpace(phoneNumberInputField.Value) || string.IsNullOrWhiteSpace(codeInputField.Value))
        {
            AlertController.ShowAlert("提示".Translate(), "手机号和验证码不能为空".Translate());
            return;
        }
        confirmButton.Interactable = false;
        AlertController.ShowWaitPanel();
        UserManager.Instance.GetHaoPingInvitationReward(phoneNumberInputField.Value, codeInputField.Value, Rewarded);
    }

    /// <summary>For codes that bring something into the inbox.</summary>
    public void CodeConfirmed(Outcome ended)
    {
        if (ended.Succeeded) AlertController.ShowAlert("Code Successfully Redeemed".Translate(), "Your redeemed rewards have been sent to your inbox!".Translate(), closeAction: HandleClose);
        else AlertController.ShowError(ended.Message);
    }

    protected override void Update()
    {
        if (currentTime <= 0) return;
        currentTime -= Stage.Clock.Delta;
        codeButton.Interactable = currentTime <= 0;
        vCodeTimerText.Value = currentTime <= 0 ? "获取验证码".Translate() : MathF.Round(currentTime, MidpointRounding.ToEven).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>One that was lost on the way is silent: the player asks again when the time is up.</summary>
    private static void GotVerificationCode(Outcome<string> ended)
    {
        if (ended.Succeeded && !IsYes(ended.Value, out string? message)) AlertController.ShowAlert("您好".Translate(), message);
    }

    private void Rewarded(Outcome<string> ended)
    {
        AlertController.HideWaitPanel();
        if (!this.Exists()) return;
        confirmButton.Interactable = true;
        string message = ended.Succeeded ? "" : ended.Message;
        if (!ended.Succeeded || !IsYes(ended.Value, out message))
        {
            AlertController.ShowError(message);
            return;
        }
        ActivityManager.Instance.haoPingConfigData?.IsRewarded = 1;
        _del?.Invoke(true);
    }

    private static bool IsYes(string text, out string message)
    {
        JsonObject? reply = null;
        try
        {
            reply = JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            // What can't be read is no yes.
        }
        message = reply?["Msg"]?.ToString() ?? "An error has occurred. Please try again.".Translate();
        return reply?["Code"]?.ToString() == "1";
    }
}
