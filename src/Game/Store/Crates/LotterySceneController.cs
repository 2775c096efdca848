using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Store.Crates;

/// <summary>
/// The scene in which a card is scratched. The server has decided already: three fields show what the player wins, or no three are
/// alike. The prize itself waits in the inbox.
/// </summary>
public sealed class LotterySceneController : CanvasSceneController<LotterySceneController, ScratchCard>
{
    private const int WinningFields = 3, HighestNumber = 99;
    private const float FadeSeconds = 0.5f, CheckSeconds = 0.5f;

    /// <summary>How far apart the strokes are, in pixels. They lie closer together than the blocks.</summary>
    private const int Step = 4;

    public SceneObject lotteryPanel = null!;
    public ScratchBoxGenerator[] scratchBoxes = [];
    public Button returnButton = null!, scratchAgainButton = null!;
    public Text lotteryNameText = null!, hintText = null!, returnButtonText = null!, itemsRemainingText = null!;
    public Image itemsRemainingIcon = null!;

    /// <summary>Null on a card that loses.</summary>
    private ScratchBoxGenerator[]? requiredScratches;

    private bool isCongratulated;

    /// <summary>A card that the player has aboard, with the best that it could win.</summary>
    protected override ScratchCard Sample
    {
        get
        {
            OvMainItem card = ItemInfoMenuPanel.Any(static design => design.ItemSubType == ItemSubType.Scratchy);
            return new(card, card.ItemDesign!.Content.FirstOrDefault());
        }
    }

    private bool IsAllScratched => Array.TrueForAll(requiredScratches ?? scratchBoxes, static box => box.revealed);

    /// <summary>Leads to the scene with a card that the server has just looked at.</summary>
    public static void BringCard(OvMainItem used, List<OvResourceGroup> rewards) => AlertController.StartAssetDownload(
        AssetDownloadHelper.FilesOf(FileDownloadCategory.ScratchyScene),
        endAction: _ => LotterySceneController.Enter(new ScratchCard(used, rewards.FirstOrDefault())));

    public override void HandleEscapeButtonPress() => returnButton.TryClick();

    /// <summary>The return button, which rubs away what is left first.</summary>
    public void ScratchAndReturn()
    {
        returnButton.Interactable = false;
        if (!IsAllScratched)
        {
            foreach (ScratchBoxGenerator field in scratchBoxes) field.AutoScratch();
            return;
        }
        if (isCongratulated || Subject.Reward is not { } won)
        {
            ReturnToMainScene();
            return;
        }
        AlertController.ShowAlert("Reward".Translate().ToUpperInvariant(),
            "Congratulations {0}!".Translate(My.Ship.ShipName) + "\n"
            + "You have won {0} {1}! Please check your Inbox in the Chat Menu to claim this reward.".Translate(won.quantity,
                won.GetRewardName()), closeAction: ReturnToMainScene);
        returnButton.Interactable = true;
        isCongratulated = true;
    }

    /// <summary>The scratch-again button.</summary>
    public void ScratchAnother()
    {
        OvMainItem next = Subject.Item;
        scratchAgainButton.Interactable = false;
        ItemManager.Instance.UseItem(next.ItemId, 0, AlertController.WaitForAnswer<List<OvResourceGroup>>(ended =>
        {
            AlertController.ShowFailure(ended);
            if (!ended.Succeeded)
            {
                if (this.Exists()) scratchAgainButton.Interactable = true;
                return;
            }
            BringCard(next, ended.Value);
        }));
    }

    protected override void Start()
    {
        ItemDesign design = Subject.Item.ItemDesign!;
        lotteryPanel.Alpha = 0;
        lotteryNameText.Value = design.ItemDesignName;
        returnButtonText.Value = "Scratch All".Translate();
        itemsRemainingIcon.SetPicture(design.ImageSprite);
        itemsRemainingText.Value = $"x{Subject.Item.QuantityAvailable}";
        scratchAgainButton.Interactable = false;
        foreach (PointerMoment moment in new[] { PointerMoment.Down, PointerMoment.DragStart, PointerMoment.Drag })
            SharedManager.Instance.SetEventTrigger(lotteryPanel, moment, ScratchEvent);
        BuildPrizes();
    }

    private void BuildPrizes()
    {
        // Some things share a picture: three of it would pass for a prize.
        SpriteDesign? won = Subject.Reward?.GetSpriteForReward();
        ItemDesign[] decoys = [.. ItemManager.Instance.GetItemDesignsList()
            .Where(design => design.ImageSprite is { } picture && picture != won).DistinctBy(static design => design.ImageSprite)];
        Random.Shared.Shuffle(decoys);
        this.Fetch([.. AssetDownloadHelper.FilesOf(decoys.Take(scratchBoxes.Length)),
            .. AssetDownloadHelper.FilesOf(Subject.Reward is { } prize ? [prize] : [])], () => ShowPrizes(decoys));
    }

    private void ShowPrizes(ItemDesign[] decoys)
    {
        foreach ((int place, ScratchBoxGenerator field) in scratchBoxes.Index())
            field.SetPrize(decoys.ElementAtOrDefault(place)?.ImageSprite, $"{Random.Shared.Next(1, HighestNumber + 1)}");
        if (Subject.Reward?.GetSpriteForReward() is { } picture)
        {
            ScratchBoxGenerator[] mixed = [.. scratchBoxes];
            Random.Shared.Shuffle(mixed);
            requiredScratches = mixed[..WinningFields];
            foreach (ScratchBoxGenerator field in requiredScratches)
                field.SetPrize(picture, Math.Max(1, Subject.Reward.quantity).ToAmountString());
        }
        lotteryPanel.Fade(1, FadeSeconds);
        Follow(() => IsAllScratched, isDone =>
        {
            if (isDone) Object.After(CheckSeconds, TellEnd);
        }, CheckSeconds);
    }

    private void TellEnd()
    {
        scratchAgainButton.Interactable = Subject.Item.QuantityAvailable > 0;
        returnButtonText.Value = "Return".Translate();
        returnButton.Interactable = true;
        if (requiredScratches == null) hintText.Value = "Not this time. The foil was nice, though.".Translate();
        foreach (ScratchBoxGenerator field in requiredScratches ?? []) field.AnimateShineEffect();
    }

    /// <summary>All the way that the finger has gone, however fast it was.</summary>
    private void ScratchEvent(PointerEvent finger)
    {
        Vector2 way = finger.Moment == PointerMoment.Down ? default : finger.Delta;
        int steps = 1 + (int)(way.Length() / Step);
        for (int i = 0; i < steps; i++)
            foreach (ScratchBoxGenerator field in scratchBoxes) field.Scratch(finger.Pixel - way * i / steps);
    }

    private void ReturnToMainScene() => HomeScene.Return();
}
