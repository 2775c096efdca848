namespace Orvane.Game.Battle.Scene.Hud;

public sealed partial class BattleSceneUIManager
{
    public void FadeUILayers(float time)
    {
        if (battleUILayer.IsShown) battleUILayer.Fade(0, time).Then(() => battleUILayer.Active = false);
    }
}
