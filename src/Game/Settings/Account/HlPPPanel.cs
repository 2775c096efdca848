namespace Orvane.Game.Settings.Account;

/// <summary>The agreement of a second publisher, with a page of details. Without it there is no game.</summary>
public sealed partial class HlPPPanel : Component
{
    private SceneObject panel = null!;
    private Action<bool>? del;
    public void OnClickBtn1() => panel.Active = true;

    public void OnClickBtn2() => OnClickBtn1();

    public void OnClickClosedBtn() => panel.Active = false;

    public void OnClickYesBtn()
    {
        Stage.Platform.Prefs.Set("ConsentToPrivacyAgreement", "true");
        PlayerPrefsHelper.Save();
        del?.Invoke(true);
        Object.Active = false;
    }

    public void OnClickNoBtn() => GameRun.Current.End();
}
