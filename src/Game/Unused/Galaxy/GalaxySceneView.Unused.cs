using Orvane.Game.Galaxy.Astray;
using Orvane.Game.Home.Scene.Deeds;

namespace Orvane.Game.Galaxy;

public sealed partial class GalaxySceneView
{
    public void DeactivateAllMenus()
    {
        resourcePanel.FadeInvisibleScreen();
        resourcePanel.CloseResourceSubMenu();
        AlertController.CloseAllAlertPanels();
        MenuPanelController.CloseAllMenuPanels();
    }

    /// <summary>Shows the grade of a hit.</summary>
    public void CreateAstrayEvaluateText(string text, Color color)
    {
        GalaxyAstrayEvaluateText grade = Stage.Templates.Create("GalaxyAstrayEvaluateText", uiLayer).Get<GalaxyAstrayEvaluateText>()!;
        grade.SetTextWithColor(text.Translate(), color);
        grade.Box.Position = new(0, uiLayer.Box.Size.Y / 4);
    }

    public void ResourceSubMenuCollectRidudivButtonClicked() => ResourceCollection.Instance!.ResourceSubMenuCollectRidudivButtonClicked();
}
