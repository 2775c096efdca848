namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>One of the operator's forms. The enter key sends it as its button does.</summary>
public abstract class SignInPanel<TChannel> : MenuPanel<TChannel>, IKeyListener where TChannel : BaseChannelSDK, new()
{
    protected override TChannel Usual => BaseChannelSDK.Instance as TChannel ?? Object.Add<TChannel>();

    /// <summary>While the operator asks who the player is, no other form can be used.</summary>
    private bool HasToWait => this is not MvAuthenticationPanel && MvAuthenticationPanel.Shown is { Object.IsShown: true };

    public abstract void Confirm();

    /// <summary>The player can type at once.</summary>
    public override void OpenAnimationFinished() => Object.GetBelow<TextField>()?.Select();

    protected override void Start() => Follow(() => HasToWait, waits =>
    {
        Object.Alpha = waits ? 0 : 1;
        Object.Interactable = !waits;
    });

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter) || !isFocused || !Object.Interactable || !AlertController.IsInputAvailable) return false;
        AlertController.UpdateInputDelayDate();
        SoundManager.Click();
        Confirm();
        return true;
    }
}
