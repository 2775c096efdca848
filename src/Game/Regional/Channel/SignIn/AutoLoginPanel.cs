namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Welcomes a player whom the device remembers.</summary>
public sealed class AutoLoginPanel : MenuPanel<Greeting>
{
    private Text phoneNumberText = null!;

    protected override Greeting Usual => new(Greeting.OfPhone("13800138000"), static () => { });

    public override void ShowMenu()
    {
        phoneNumberText.Value = "欢迎回来，{0}".Translate(Subject.Name);
        base.ShowMenu();
    }

    /// <summary>The panel goes by itself.</summary>
    public override void HandleClose() { }

    public void OnClickSwitchAccountButton() => Subject.SwitchAccount();
}
