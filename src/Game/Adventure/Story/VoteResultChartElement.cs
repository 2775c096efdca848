namespace Orvane.Game.Adventure.Story;

/// <summary>What one option of a vote has got, as a bar.</summary>
public sealed class VoteResultChartElement : Component
{
    private const float LowestBar = 1, OthersAlpha = 0.6f;

    public Text voteCountText = null!, voteTitleText = null!, optionText = null!;
    public SceneObject voteBarPanel = null!, selectedVoteIcon = null!;
    public Image voteBar = null!;

    private string title = "", description = "";
    private VoteResult? voteResult;

    public void Initialize(VoteResult result, bool isPlayerVote)
    {
        voteResult = result;
        selectedVoteIcon.Active = isPlayerVote;
        voteBar.Color = new Color(0, 1, 1).Faded(isPlayerVote ? 1 : OthersAlpha);
        SituationDesign? situation = result.MissionEvent?.SituationDesign;
        title = situation?.SituationName ?? "";
        description = situation?.SituationDescription ?? "";
        UpdateUI();
    }

    public void UpdateUI()
    {
        optionText.Value = voteResult?.MissionEvent?.Title ?? "";
        voteTitleText.Value = title;
        voteCountText.Value = (voteResult?.TotalVotePercentage ?? 0).Percent("0.#");
    }

    /// <summary>The bar is as high as its frame, which only the panel's layout decides.</summary>
    protected override void Update()
    {
        if (voteResult is { } result)
            voteBar.Box.Size =
                voteBar.Box.Size with { Y = Math.Max(LowestBar, voteBarPanel.Box.Size.Y * result.TotalVotePercentage / 100) };
    }

    private void InfoButtonClicked() => AlertController.ShowAlert(title, description);
}
