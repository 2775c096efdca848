using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Store.Shop.Draws;

/// <summary>The Starbar: new crew by chance. Those who make missions have crew made instead.</summary>
public sealed class CrewDrawShopMenuPanel : MenuPanel
{
    private const string RatesPage = "/orvanecraftrate/DrawCharacterRates.html";

    public SceneObject crewDrawer = null!, crewBuilder = null!, helpButton = null!;

    private static string OfficialPages => BaseChannelSDK.Instance.officialUrl;

    public override void ShowMenu()
    {
        bool isBuilder = My.User.UserType == UserType.Mission;
        crewDrawer.Active = !isBuilder;
        crewBuilder.Active = isBuilder;
        helpButton.Active = OfficialPages.Length > 0;
        titleText!.Value = (isBuilder ? "Crew Editor" : "Starbar").Translate();
        base.ShowMenu();
    }

    /// <summary>Shows the chances, on a page outside the game.</summary>
    public void HelpButtonClicked() => WebPages.Open(OfficialPages + RatesPage);
}
