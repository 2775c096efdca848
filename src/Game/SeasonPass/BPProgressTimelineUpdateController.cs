using System.Collections;
using Orvane.Game.SeasonPass.Track;
using Orvane.Game.Store;

namespace Orvane.Game.SeasonPass;

/// <summary>Shows the season points that the player has won: the line on the track goes on to them. Then it leaves by itself.</summary>
[Template("BPProgressTimelineUpdatePanel")]
public sealed class BPProgressTimelineUpdateController : MenuPanel
{
    private const float AnimationDuration = 4, ProgressUpdateAnimation = 0.5f, CanvasFadeDuration = 0.25f, BeforeUpdate = 0.1f;

    private BPCardScrollViewController bpCardScrollViewController = null!;
    private int lastPoint, curPoint;

    public Action? OnCloseCallback;

    public override void ShowMenu()
    {
        base.ShowMenu();
        lastPoint = SeasonManager.Instance.GetLastCachedUserPoint();
        curPoint = SeasonManager.Instance.Points;
    }

    public override void CloseMenu(Action? endAction)
    {
        Action? then = OnCloseCallback;
        OnCloseCallback = null;
        base.CloseMenu(endAction + then);
    }

    protected override void Start() => Run(ScheduleUpdateProgress());

    private IEnumerator ScheduleUpdateProgress()
    {
        Object.Alpha = 0;
        // The track has its cards from the next frame on.
        yield return null;
        // To the second reward the line comes all the way.
        bpCardScrollViewController.JumpTo(RewardManager.Instance.GetAllRewardDesignsForPoints(lastPoint).Count > 1 ? lastPoint : 0);
        yield return Object.Fade(1, CanvasFadeDuration);
        yield return Yielders.Get(BeforeUpdate);
        bpCardScrollViewController.UpdateProgressTo(curPoint, ProgressUpdateAnimation);
        yield return Yielders.Get(AnimationDuration);
        SeasonManager.Instance.CacheLatestUserPoint();
        yield return Object.Fade(0, CanvasFadeDuration);
        CloseMenu();
    }
}
