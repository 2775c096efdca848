using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>
/// The handbook for new players. The game has no browser inside: it shows what it can tell itself, and the operator's guide opens
/// in the player's own one, when they ask for it.
/// </summary>
public sealed class WebViewPanel : MenuPanel<string>
{
    /// <summary>Set once the player has closed it, so that it doesn't open by itself any more.</summary>
    public const string ClosedKey = "closedxinshoushouce";

    private SceneObject guideButton = null!;

    /// <summary>The operator's own channels have another edition of the guide. Empty without an operator.</summary>
    protected override string Usual =>
        BaseChannelSDK.Instance is not { officialUrl.Length: > 0 } channel ? "" : channel.officialUrl + (channel.GetPlatformType()
            is PlatformType.ChinaGame_iOS or PlatformType.ChinaGame_PC or PlatformType.ChinaGame_Android
                ? "/guide_ios/client/" : "/guide/client/");

    /// <summary>Makes room where it is open. Whoever hasn't closed it themselves finds it again with the next start.</summary>
    public static void OnClosePanel() => GameRun.Current.Stage.Find<WebViewPanel>()?.CloseMenu();

    public override void ShowMenu()
    {
        guideButton.Active = Subject.Length > 0;
        base.ShowMenu();
    }

    public void OnClickGotoURL() => WebPages.Open(Subject);

    public override void HandleClose()
    {
        if (Stage.Platform.Prefs.GetInt(ClosedKey) == 0)
        {
            Stage.Platform.Prefs.Set(ClosedKey, 1);
            PlayerPrefsHelper.Save();
        }
        base.HandleClose();
    }
}
