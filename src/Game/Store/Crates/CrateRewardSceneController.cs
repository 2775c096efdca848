using Orvane.Game.Adventure;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Startup.Files;
using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Store.Crates;

/// <summary>
/// The scene in which a crate is opened. It is used up as soon as the scene begins: what the player sees is how the wheel finds what the
/// server has chosen.
/// </summary>
public sealed partial class CrateRewardSceneController : CanvasSceneController<CrateRewardSceneController, OvItem>
{
    private const string skipKey = "Crate_Skip_Button";
    private const float FadeSeconds = 0.5f;

    public Image background = null!, rewardCrateIcon = null!, selectedItemCrateIcon = null!;
    public Text rewardCrateNameText = null!, selectedItemCrateRemaining = null!;
    public SceneObject rewardCratePanel = null!, rewardCrateContentPanel = null!, explanationText = null!;
    public SceneObject crateSlotMachine = null!;
    public RowBehavior crateSlotMachineContainer = null!;
    public Template rewardCrateItemTemplate = null!, crateSlotMachineItemTemplate = null!;
    public Button openCrateButton = null!;
    public Toggle skipButton = null!;

    /// <summary>The server has told what is inside.</summary>
    private bool isAnswered;

    protected override OvItem Sample => ItemInfoMenuPanel.Any(ItemOptionsMenuPanel.IsCrate);

    private bool skipAnimation => Stage.Platform.Prefs.GetInt(skipKey, int.MinValue) > 0;

    public override void HandleEscapeButtonPress() => returnSceneButton.TryClick();

    /// <summary>The skip toggle. The next crate remembers it.</summary>
    public void OnSkipButtonClicked()
    {
        Stage.Platform.Prefs.Set(skipKey, skipButton.IsOn ? int.MaxValue : int.MinValue);
        PlayerPrefsHelper.Save();
    }

    protected override void Start()
    {
        ItemDesign design = Subject.ItemDesign!;
        canvas.Alpha = 0;
        background.SetPicture(design.Metadata?.BackgroundSprite ?? SpriteManager.GetSpriteByKey("Crate-scene"));
        SoundManager.Instance.PlayMusic("GameShow");
        skipButton.IsOn = skipAnimation;
        openCrateButton.Interactable = false;
        ItemManager.Instance.UseItem(Subject.ItemId, 0, RewardItemReceived);
        HashSet<int> files = [.. AssetDownloadHelper.FilesOf(design), .. AssetDownloadHelper.FilesOf(design.Content),
            .. AssetDownloadHelper.FilesOf(FileDownloadCategory.ScratchyScene)];
        new SceneGate(this, () => this.Fetch(files, () => ShowCrate(design)), static () => GameController.ReloadGame()).Pass();
    }

    private void ShowCrate(ItemDesign design)
    {
        rewardCrateIcon.SetPicture(design.ImageSprite);
        selectedItemCrateIcon.SetPicture(design.ImageSprite);
        rewardCrateNameText.Value = design.ItemDesignName;
        rewardCrateItemTemplate.Fill(rewardCrateContentPanel, design.Content,
            static (RewardCrateItem cell, OvResourceGroup prize) => cell.Show(prize, null));
        // The wheel goes on from the last one to the first.
        foreach ((int place, OvResourceGroup prize) in design.Content.Append(design.Content[0]).Index())
        {
            PrizePicture slot = crateSlotMachineItemTemplate.Create<PrizePicture>(crateSlotMachineContainer.row);
            slot.Box.Position = new(0, -place * crateSlotMachineContainer.slotHeight);
            slot.Show(prize);
        }
        rewardCratePanel.Active = true;
        canvas.Fade(1, FadeSeconds);
    }

    private void RewardItemReceived(Outcome<List<OvResourceGroup>> ended)
    {
        if (!ended.Succeeded)
        {
            // A crate that can't be opened now is still there.
            AlertController.ShowError(ended.Message, ReturnToShip);
            return;
        }
        if (!this.Exists()) return;
        isAnswered = true;
        openCrateButton.Interactable = true;
        if (ended.Value is not [{ } shown, ..]) return;
        rewardPicture.Show(shown);
        rewardItemNameText.Value = $"{shown.GetRewardName()} x{shown.quantity.ToWholeString()}";
        int place = Array.FindIndex(Subject.ItemDesign!.Content,
            entry => entry.resourceType == shown.resourceType && entry.resourceId == shown.resourceId);
        if (place >= 0) crateSlotMachineContainer.forceItemIndex = place;
    }
}
