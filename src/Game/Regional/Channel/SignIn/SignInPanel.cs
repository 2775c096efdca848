namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>One of the operator's forms. The enter key sends it as its button does.</summary>
public abstract class SignInPanel<TChannel> : MenuPanel<TChannel>, IKeyListener where TChannel : BaseChannelSDK, new()
{
    protected override TChannel Usual => BaseChannelSDK.Instance as TChannel ?? Object.Add<TChannel>();

    public abstract void Confirm();

    /// <summary>The player can type at once.</summary>
    public override void OpenAnimationFinished() => Object.GetBelow<TextField>()?.Select();

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter) || !isFocused || !Object.Interactable || !AlertController.IsInputAvailable) return false;
        AlertController.UpdateInputDelayDate();
        Confirm();
        return true;
    }
}
