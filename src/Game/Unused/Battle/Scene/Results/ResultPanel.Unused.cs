namespace Orvane.Game.Battle.Scene.Results;

public abstract partial class ResultPanel
{
    private const float FadeSeconds = 1;

    private Tween? bannerFade;

    /// <summary>The banner comes back or goes, from however much of it is seen now.</summary>
    public void SetVictoryImageVisible(bool enable)
    {
        bannerFade?.Stop();
        bannerImage.Object.Active = true;
        bannerFade = bannerImage.Object.Fade(enable ? 1 : 0, FadeSeconds).With(Ease.Linear).Then(() => bannerImage.Object.Active = enable);
    }
}
