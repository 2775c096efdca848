/*
 * Collects a finished challenge's prizes from the server and presents them in boxes. Start sets
 * the look of the boxes, requests the reward and fetches the files the prizes need before
 * ShowBoxes fills the boxes. The collect button opens those still closed, and the return button
 * takes its place once none is left.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Scene;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Crates;

namespace Orvane.Game.Competition.Challenges;

/// <summary>The prizes of a challenge that is over, each in a box of its own.</summary>
public sealed partial class RewardCollectionSceneController : CanvasSceneController<RewardCollectionSceneController, ChallengeDesign>
{
    public RewardItemBox[] rewardBoxes = [];

    private Image background = null!;
    private Button collectButton = null!, returnButton = null!;
    private SceneObject rewardsPanel = null!, noRewardText = null!;
    private Text challengeText = null!;

    protected override ChallengeDesign Sample =>
        ChallengeManager.Instance.GetChallengeDesignById(My.User.ChallengeDesignId)!;

    public override void HandleEscapeButtonPress() => returnButton.TryClick();

    protected override void Start()
    {
        if (SceneViewManager.Instance.CurrentOvBackground?.BackgroundSprite is { } sky) background.SetPicture(sky);
        challengeText.Value = Subject.Name;
        // Needs more wins than the scoring argument: with 5, a sixth win turns the first box
        // white, while exactly 5 leave them all black.
        bool isFlawless = My.User.ChallengeWins > Subject.ChallengeScoringArgument;
        for (int i = 0; i < rewardBoxes.Length; i++)
            SetBoxPictures(rewardBoxes[i], isFlawless && i == 0 ? "AI_Battle_RewardBox_white" : "AI_Battle_RewardBox_black");
        // On an error there are no boxes to open, so the message itself leads home.
        ChallengeManager.Instance.CollectChallengeReward(Subject.ChallengeDesignId, this.WhileHere<List<OvResourceGroup>>(ended =>
        {
            if (ended.Error is { } error) AlertController.ShowError(error.Message, ReturnToMainScene);
            else this.Fetch(AssetDownloadHelper.FilesOf(ended.Value!), () => ShowBoxes(ended.Value!));
        }));
    }

    private static void SetBoxPictures(RewardItemBox box, string key)
    {
        box.realBox.SetPicture(SpriteManager.GetSpriteByKey(key));
        foreach (SceneObject layer in box.layers) layer.SetFrame(SpriteManager.GetSpriteByKey($"{key}_Border"));
    }

    /// <summary>Without a win there is no box, and the way home is open at once.</summary>
    private void ShowBoxes(List<OvResourceGroup> rewards)
    {
        for (int i = 0; i < rewardBoxes.Length; i++)
        {
            if (i < rewards.Count) FillBox(rewardBoxes[i], rewards[i]);
            else rewardBoxes[i].Object.Active = false;
        }
        noRewardText.Active = rewards.Count == 0;
        collectButton.Object.Active = rewards.Count > 0;
        // Stays locked until a box has arrived; FillBox unlocks it at the end of its animation,
        // well after this line.
        collectButton.Interactable = false;
        returnButton.Object.Active = rewards.Count == 0;
        SharedManager.Instance.DoFadePanel(rewardsPanel, 1, FadeSeconds);
    }

    private void CollectAndReturn()
    {
        // Hidden at once against a second click. Boxes already opened by hand are still active,
        // but CollectSingleBox passes over them.
        collectButton.Object.Active = false;
        for (int i = 0; i < rewardBoxes.Length; i++)
            if (rewardBoxes[i].Object.Active) CollectSingleBox(i);
    }

    private void ReturnToMainScene() => HomeScene.Return();
}
