namespace Orvane.Game.Gallery.Lists;

/// <summary>Below the last letter: more are on their way, or that was all.</summary>
public sealed class LettersComing : LoadMoreCellBase
{
    private SceneObject waitSign = null!, endText = null!;

    public override void SetState(LoadMoreState state)
    {
        waitSign.Active = state == LoadMoreState.Loading;
        endText.Active = state == LoadMoreState.NoMoreToLoad;
    }
}
