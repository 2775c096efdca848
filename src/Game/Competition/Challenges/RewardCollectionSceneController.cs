using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Store.Crates;

namespace Orvane.Game.Competition.Challenges;

/// <summary>The prizes of a challenge that is over, each in a box of its own.</summary>
public sealed class RewardCollectionSceneController : CanvasSceneController<RewardCollectionSceneController>
{
    private const float ShakeSeconds = 0.6f, GrowSeconds = 0.5f;

    private static readonly PerRun<ChallengeDesign?> challenge = new();

    public RewardItemBox[] rewardBoxes = [];

    private Button collectButton = null!, returnButton = null!;
    private SceneObject rewardsPanel = null!, noRewardText = null!;
    private Text challengeText = null!;
    private List<OvResourceGroup> challengeRewards = [];

    /// <summary>Set by whoever leads here.</summary>
    public static ChallengeDesign? currentChallenge { get => challenge.Value; set => challenge.Value = value; }

    public override void HandleEscapeButtonPress()
    {
        if (returnButton.Object.IsShown) ReturnToMainScene();
    }

    protected override void Start()
    {
        if (currentChallenge is not { } done)
        {
            AlertController.ShowAlert("Error".Translate(), "No challenge event assigned!".Translate(), true, static () => GameController.ReloadGame(false));
            return;
        }
        challengeText.Value = done.Name;
        bool isFlawless = UserManager.Instance.user.ChallengeWins > done.ChallengeScoringArgument;
        for (int i = 0; i < rewardBoxes.Length; i++)
            rewardBoxes[i].realBox.SetImageSprite(SpriteManager.GetSpriteByKey(isFlawless && i == 0 ? "AI_Battle_RewardBox_white" : "AI_Battle_RewardBox_black"), nativeSize: false);
        ChallengeManager.Instance.CollectChallengeReward(done.ChallengeDesignId, this.WhileHere<List<OvResourceGroup>>(ended =>
        {
            if (ended.Error is { } error) AlertController.ShowAlert("Oops".Translate(), error.Message, true, static () => GameController.ReloadGame(false));
            else ShowBoxes(ended.Value!);
        }));
    }

    /// <summary>Without a win there is no box, and the way home is open at once.</summary>
    private void ShowBoxes(List<OvResourceGroup> rewards)
    {
        challengeRewards = rewards;
        for (int i = 0; i < rewardBoxes.Length; i++)
        {
            RewardItemBox box = rewardBoxes[i];
            box.Object.Active = i < rewards.Count;
            if (i >= rewards.Count) continue;
            box.itemReward = rewards[i];
            box.quantityText.Value = "";
            Stage.Tweens.Value(box.Object, 0.2f, 1f, GrowSeconds, scale => box.Object.Box.Scale = new(scale));
        }
        noRewardText.Active = rewards.Count == 0;
        collectButton.Object.Active = rewards.Count > 0;
        returnButton.Object.Active = rewards.Count == 0;
        SharedManager.Instance.DoFadePanel(rewardsPanel, 1, GrowSeconds);
    }

    private void CollectSingleBox(int index)
    {
        RewardItemBox box = rewardBoxes[index];
        if (!box.button.Interactable || index >= challengeRewards.Count) return;
        box.button.Interactable = false;
        SoundManager.Instance.PlaySound("ridudiv.ogg");
        Stage.Tweens.Value(box.Object, 0f, 1f, ShakeSeconds, share => box.Object.Box.Rotation = MathF.Sin(share * 40) * 8 * (1 - share)).Then(() => Reveal(box));
    }

    private void Reveal(RewardItemBox box)
    {
        box.realBox.SetImageSprite(box.itemReward!.GetSpriteForReward(), nativeSize: false);
        box.quantityText.Value = $"x{box.itemReward!.quantity}";
        box.isOpen = true;
        if (!rewardBoxes.Take(challengeRewards.Count).All(static one => one.isOpen)) return;
        collectButton.Object.Active = false;
        returnButton.Object.Active = true;
    }

    private void CollectAndReturn()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        collectButton.Object.Active = false;
        for (int i = 0; i < challengeRewards.Count && i < rewardBoxes.Length; i++) CollectSingleBox(i);
    }

    private void ReturnToMainScene()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        MainSceneController.noWarpAnimation = true;
        LoadNextScene(nameof(GameSceneName.MainScene), "");
    }
}
