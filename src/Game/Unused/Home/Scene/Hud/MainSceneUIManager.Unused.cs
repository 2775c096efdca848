/*
 * Passes requests on: the layer check runs as a routine, while going back and fading are left to
 * shared controllers.
 */
namespace Orvane.Game.Home.Scene.Hud;

public partial class MainSceneUIManager
{
    public void CheckUILayerShouldEnable() => Run(UILayerShouldEnableCheckRoutine());
    public void GoBackOneMenuPanel() => MenuPanelController.GoBack();
    public void FadeAll(float time) => SharedManager.Instance.DoFadeImage(fadePanel, 1, time, zeroAlpha: true);
}
