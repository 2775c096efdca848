using System.Globalization;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Has a code sent to a phone. Then some time has to pass until it sends another one.</summary>
public sealed class CodeButton : Component
{
    private Text vCodeTimerText = null!;
    private float currentTime;

    /// <summary>The time until another code can be asked for, in seconds.</summary>
    public float totalTime = 60;

    /// <summary>Some codes are sent to phones without regard to the device.</summary>
    public void RequestCode(string phone, string? device = null)
    {
        if (currentTime > 0) return;
        SoundManager.Click();
        if (!TestEmail.IsPhoneNumber(phone))
        {
            AlertController.ShowAlert("您好".Translate(), "请输入正确的手机号码".Translate());
            return;
        }
        currentTime = totalTime;
        OperatorSign sign = new(Configuration.Deployment.OperatorWords.Code, phone) { Device = device ?? DeviceKeyHelper.GetDeviceKey() };
        UserManager.Instance.RequestVerificationCode(phone, sign.Time, sign.Sign, sign.Device, sign.Store,
            sign.DeviceSign, ended => GotVerificationCode(phone, ended));
    }

    protected override void Update()
    {
        if (currentTime <= 0) return;
        currentTime -= Stage.Clock.Delta;
        Object.Get<Button>()!.Interactable = currentTime <= 0;
        vCodeTimerText.Value = currentTime <= 0
            ? "获取验证码".Translate() : MathF.Round(currentTime, MidpointRounding.ToEven).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>One that was lost on the way is silent: the player asks again when the time is up.</summary>
    private static void GotVerificationCode(string phone, Outcome<string> ended)
    {
        if (!ended.Succeeded) return;
        OperatorReply reply = OperatorReply.Read(ended);
        if (!reply.IsYes) AlertController.ShowAlert("您好".Translate(), reply.Msg);
        else if (reply["Letter"] is { Length: > 0 } letter) Letters.Deliver(new() { Address = phone, Text = letter });
    }
}
