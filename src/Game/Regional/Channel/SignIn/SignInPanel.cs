namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>One of the operator's forms. The enter key sends it as its button does.</summary>
public abstract class SignInPanel<TChannel> : MenuPanel<TChannel>, IKeyListener where TChannel : BaseChannelSDK, new()
{
    protected override TChannel Usual => BaseChannelSDK.Instance as TChannel ?? Object.Add<TChannel>();

    /// <summary>There only where the operator has pages that help.</summary>
    public SceneObject? forgottenButton;

    /// <summary>It is the key that leads back here, not a click: on these forms it does what one of their buttons does.</summary>
    protected static bool IsByKey => OvsKeyBindings.GetButtonDown("Quit/Cancel");

    private bool HasToWait => this is not MvAuthenticationPanel && MvAuthenticationPanel.Shown is { Object.IsShown: true };

    public abstract void Confirm();

    /// <summary>The player can type at once.</summary>
    public override void OpenAnimationFinished() => Object.GetBelow<TextField>()?.Select();

    public void ForgotPasswordPressed()
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        WebPages.Open($"{Subject.officialUrl}/member.php?mod=logging&action=login&viewlostpw=1");
    }

    protected override void Start()
    {
        forgottenButton?.Active = Subject.officialUrl.Length > 0;
        // Once the operator has asked who the player is, that is all there is to answer, also after they have put it away.
        Follow(() => HasToWait, waits =>
        {
            if (!waits) return;
            Object.Alpha = 0;
            Object.Interactable = false;
        });
    }

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter) || !isFocused || !Object.Interactable || !AlertController.IsInputAvailable) return false;
        AlertController.UpdateInputDelayDate();
        Confirm();
        return true;
    }
}
