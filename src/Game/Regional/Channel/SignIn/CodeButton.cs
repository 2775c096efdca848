using System.Globalization;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Has a code sent to a phone. Then some time has to pass until it sends another one.</summary>
public sealed class CodeButton : Component
{
    private Text vCodeTimerText = null!;
    private double readyAt;

    /// <summary>The time until another code can be asked for, in seconds.</summary>
    public float totalTime = 60;

    /// <summary>Whole seconds; null when there is nothing to wait for.</summary>
    private double? currentTime => readyAt > Stage.Clock.Now ? Math.Round(readyAt - Stage.Clock.Now, MidpointRounding.ToEven) : null;

    /// <param name="form">Can't be used until the answer has come.</param>
    public void RequestCode(string phone, SceneObject? form = null)
    {
        if (currentTime != null) return;
        SoundManager.Click();
        if (!TestEmail.IsPhoneNumber(phone))
        {
            AlertController.ShowAlert("您好".Translate(), "请输入正确的手机号码".Translate());
            return;
        }
        readyAt = Stage.Clock.Now + totalTime;
        form?.Interactable = false;
        OperatorSign sign = new(Configuration.Deployment.OperatorWords.Code, phone);
        UserManager.Instance.RequestVerificationCode(phone, sign.Time, sign.Sign, sign.Device, sign.Store,
            sign.DeviceSign, ended =>
            {
                if (form.Exists()) form.Interactable = true;
                GotVerificationCode(phone, ended);
            });
    }

    /// <summary>The time also passes while the player looks at another form.</summary>
    protected override void Start() => Follow(() => currentTime, left =>
    {
        Object.Get<Button>()!.Interactable = left == null;
        vCodeTimerText.Value = left?.ToString(CultureInfo.InvariantCulture) ?? "获取验证码".Translate();
    });

    /// <summary>One that was lost on the way is silent: the player asks again when the time is up.</summary>
    private static void GotVerificationCode(string phone, Outcome<string> ended)
    {
        if (!ended.Succeeded) return;
        OperatorReply reply = OperatorReply.Read(ended);
        if (!reply.IsYes) AlertController.ShowAlert("您好".Translate(), reply.Msg);
        else if (reply["Letter"] is { Length: > 0 } letter) Letters.Deliver(new() { Address = phone, Text = letter });
    }
}
