/*
 * Signs a player in by phone number through one form that changes its shape: code only, password
 * only, or both when a password is set. Select alone writes _pwType and isByPassword, and from
 * these it derives which rows and buttons are visible. Confirm asks Objection about the entries,
 * locks the form, signs the values and picks one of three requests, which all end in Answered.
 * Answered unlocks the form and signs in, opens the form for the real name, or shows the refusal,
 * after which it may switch to setting a password.
 */
using System.Security.Cryptography;
using System.Text;
using Orvane.Game.Net.Account;
using Orvane.Game.Settings.Account;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Signs in with a phone number, and with a code that is sent there or a password. With both, the password is a new one.</summary>
public sealed class MvPhoneLoginPanel : SignInPanel<MossvaleAndroidSDK>
{
    private const int ShortestPassword = 8, LongestPassword = 18;
    private const string NewNumberHint = "未注册过的手机号码将进行注册，注册后直接登录游戏";

    private TextField loginPhoneNumberTextField = null!, loginVerificationCodeTextField = null!, _passwordInputField = null!,
        _cPassword2InputField = null!;
    private SceneObject codeRow = null!, passwordRow = null!;
    private SceneObject byCodeButton = null!, byPasswordButton = null!, registerButton = null!, changeButton = null!,
        tapLoginButton = null!;
    private Text descriptionText = null!;
    private Button eyeButton = null!;
    private CodeButton loginGetCodeButton = null!;
    private Dropdown _cachePanel = null!;
    /// <summary>
    /// Every type but None comes with isByPassword set to true, because each caller of Select pairs
    /// them so. Confirm and the layout in Select rely on that.
    /// </summary>
    private PassWordSettingTYPE _pwType;
    private bool isByPassword;

    private static OperatorWords Words => Configuration.Deployment.OperatorWords;

    private bool SetsPassword => _pwType != PassWordSettingTYPE.None;

    public override void ShowMenu()
    {
        string[] known = PhoneNumbers.GetPhoneNumberList;
        foreach (string number in known) _cachePanel.Options.Add(new(number));
        _cachePanel.Object.Active = known.Length > 0;
        // The list ends with the newest number, so the last entry is preselected. Without numbers
        // this is -1, and the dropdown is hidden.
        _cachePanel.Value = known.Length - 1;
        // The index counts in known, so the options have to be added in the same order as that
        // array.
        _cachePanel.Chosen = index => loginPhoneNumberTextField.Value = known[index];
        loginPhoneNumberTextField.Value = known.LastOrDefault("");
        SelectLoginPanelByNumber();
        base.ShowMenu();
    }

    public void OnClickGetVCode() => loginGetCodeButton.RequestCode(loginPhoneNumberTextField.Value, Object);
    public void TogglePasswordVisibility() => PasswordVisibility.Toggle(_passwordInputField, eyeButton);
    public void SelectLoginPanelByNumber() => Select(isWithPassword: false, PassWordSettingTYPE.None, "登录账号");
    public void SelectLoginPanelByPassword() => Select(isWithPassword: true, PassWordSettingTYPE.None, "登录账号");
    public void OnOpenRegistrationPassWordPanel() => Select(isWithPassword: true, PassWordSettingTYPE.Registration, "注册账号");
    public void OnOpenChangePassWordPanel() => Select(isWithPassword: true, PassWordSettingTYPE.Change, "修改密码");

    /// <summary>Signs in as the store knows the player.</summary>
    public void OnClickTapTapLoginButton()
    {
        if (Subject is not MossvaleTapTapAndroidSDK store) return;
        SoundManager.Click();
        Object.Interactable = false;
        store.SDKLogin(() =>
        {
            // The store may answer after this panel is gone, and then there is nothing left to
            // unlock.
            if (this.Exists()) Object.Interactable = true;
        });
    }

    public void OnClickClearCacheButton() => AlertController.ShowOptionPanel("清理缓存".Translate(), "即将清理Velkar缓存，现在清理吗？".Translate(), () =>
    {
        Object.Interactable = false;
        Subject.SwitchAccount();
    });

    /// <summary>The key has a code sent. Otherwise this asks whether to quit: nobody gets any further without signing in.</summary>
    public override void CloseMenu()
    {
        // TryClick runs only when the key was used. The quit dialog follows a click, and also a
        // key press for which the code button refuses.
        if (!IsByKey || !loginGetCodeButton.Object.Get<Button>()!.TryClick()) AlertController.ShowQuitDialog();
    }

    public override void Confirm()
    {
        SoundManager.Click();
        if (Objection() is { } objection)
        {
            AlertController.ShowAlert("您好".Translate(), objection);
            return;
        }
        Object.Interactable = false;
        string phone = loginPhoneNumberTextField.Value;
        string code = loginVerificationCodeTextField.Value;
        // Encrypted before it is signed, so that the sign covers the very text that is sent. For a
        // sign-in by code the result isn't used.
        string password = EncryptPassword(_passwordInputField.Value);
        UserManager users = UserManager.Instance;
        // This has to be asked before isByPassword, which is true as well while a password is
        // being set; the other order would send an ordinary sign-in and drop the code.
        if (SetsPassword)
        {
            OperatorSign sign = new(Words.NewPassword, phone, code, password);
            users.LoginAccountByCodeAndPasswordNumber(phone, sign.Time, code, password, sign.Sign, sign.Device, sign.Store, sign.DeviceSign,
                this.WhileHere<string>(Answered));
        }
        else if (isByPassword)
        {
            OperatorSign sign = new(Words.SignInByPassword, phone, password);
            users.LoginAccountByPasswordNumber(phone, sign.Time, password, sign.Sign, sign.Device, sign.Store, sign.DeviceSign,
                this.WhileHere<string>(Answered));
        }
        else
        {
            OperatorSign sign = new(Words.SignInByCode, phone, code);
            users.LoginAccountByPhoneNumber(phone, sign.Time, code, sign.Sign, sign.Device, sign.Store, sign.DeviceSign,
                this.WhileHere<string>(Answered));
        }
    }

    private void Select(bool isWithPassword, PassWordSettingTYPE type, string title)
    {
        // Must be worked out before _pwType changes, since SetsPassword reads it. From signing in
        // to registering it is false != true, so the form counts as another one; from registering
        // to changing the password it is true != true, so it doesn't.
        bool isOtherForm = SetsPassword != (type != PassWordSettingTYPE.None);
        isByPassword = isWithPassword;
        _pwType = type;
        titleText?.Value = title.Translate();
        // From here on SetsPassword already speaks of the new type. By code only this row shows,
        // by password only the next one, and when a password is set both do.
        codeRow.Active = SetsPassword || !isByPassword;
        passwordRow.Active = isByPassword;
        _cPassword2InputField.Object.Active = SetsPassword;
        descriptionText.Object.Active = type is PassWordSettingTYPE.Setting or PassWordSettingTYPE.Registration;
        descriptionText.Value = NewNumberHint.Translate();
        byCodeButton.Active = isByPassword;
        byPasswordButton.Active = SetsPassword || !isByPassword;
        registerButton.Active = changeButton.Active = !SetsPassword;
        tapLoginButton.Active = !SetsPassword && Subject is MossvaleTapTapAndroidSDK;
        // Switching between code and password, or between two ways of setting a password, keeps
        // what was typed. Crossing from one group to the other clears the code and both passwords,
        // but never the phone number.
        if (!isOtherForm) return;
        loginVerificationCodeTextField.Value = _passwordInputField.Value = _cPassword2InputField.Value = "";
        if (!SetsPassword) loginPhoneNumberTextField.Select();
    }

    /// <summary>What the operator would refuse anyhow; null when the entries are fine.</summary>
    private string? Objection()
    {
        string password = _passwordInputField.Value;
        // Without a second field the password confirms itself, so the comparison at the end can't
        // fail for an ordinary sign-in.
        string confirmation = SetsPassword ? _cPassword2InputField.Value : password;
        // On its server for development the operator has numbers that no phone has.
        bool isTried = FeatureManager.OriginalAPIUrl.Length > 0 && FeatureManager.OriginalAPIUrl == Configuration.Deployment.ChinaDevURL;
        if (!isTried && !TestEmail.IsPhoneNumber(loginPhoneNumberTextField.Value)) return "请输入正确的手机号码".Translate();
        // Follows the visible row instead of the mode, so whatever Select shows is also required.
        // Objections come one at a time, from the top of the form down.
        if (codeRow.Active && loginVerificationCodeTextField.Value.Length == 0) return (SetsPassword ? "验证码不能为空" : "请输入正确的验证码").Translate();
        if (!isByPassword) return null;
        if (password.Length == 0 || confirmation.Length == 0) return (SetsPassword ? "密码不能为空！" : "密码不能为空").Translate();
        // Both limits are allowed: 8 and 18 characters pass, 7 and 19 don't. This also holds for
        // signing in with a password that exists already.
        if (password.Length is < ShortestPassword or > LongestPassword) return "密码位数要求8-18位".Translate(ShortestPassword, LongestPassword);
        return password != confirmation ? "两次密码输入不一致！".Translate() : null;
    }

    /// <summary>The password as the operator wants it. Some stores' accounts expect it as it was typed.</summary>
    private static string EncryptPassword(string password) =>
        BaseChannelSDK.Instance.GetPlatformType() is PlatformType.TapTap or PlatformType.TapTap_HaoYou or PlatformType.TapTap_4399
            ? password : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(password)));

    private void Answered(Outcome<string> ended)
    {
        Object.Interactable = true;
        // The player presses once more.
        if (!ended.Succeeded) return;
        OperatorReply reply = OperatorReply.Read(ended);
        if (!reply.SignsIn && !reply.WantsName)
        {
            // Only an ordinary sign-in by password leads on to setting one. A form that already
            // sets a password just shows the message and stays as it is.
            bool wantsPassword = reply.WantsPassword && isByPassword && !SetsPassword;
            AlertController.ShowAlert("您好".Translate(), reply.Msg,
                closeAction: wantsPassword ? () => Select(isWithPassword: true, PassWordSettingTYPE.Setting, "设置密码") : null);
            return;
        }
        // The number is remembered as soon as the operator accepts it, also when the name is still
        // wanted and the player isn't signed in yet.
        Subject.SetPhoneNumber(loginPhoneNumberTextField.Value);
        PhoneNumbers.SetPhoneNumberList(loginPhoneNumberTextField.Value);
        if (reply.SignsIn) Subject.AccountLogin(reply.Token);
        else MvAuthenticationPanel.Open(Subject);
    }
}
