using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Items.Use;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Items.Options;

/// <summary>What an item is good for: what it adds, what is in it, and what it asks for.</summary>
public sealed class ItemCard : Component
{
    private const float SecondsBetweenLooks = 1;

    public Image profileFrame = null!, profileImage = null!, itemIcon = null!, sprEnhanceScript = null!, sprBonusScript = null!;
    public SceneObject itemIconPanel = null!, enhanceContainer = null!, bonusContainer = null!, rewardPanel = null!,
        rewardListPanel = null!, requirementsContainer = null!;
    public Text itemTypeText = null!, txtEnhanceValue = null!, txtBonusValue = null!, itemDescriptionText = null!,
        rewardListDescriptionText = null!, requirementsTitleText = null!;
    public RequirementsPanel requirementsPanel = null!;
    public TrainingResultsPanel trainingResultsPanel = null!;
    public Template rewardListItemTemplate = null!;

    private ItemDesign? shown;

    /// <summary>Shows a piece that the player has, with its own bonus.</summary>
    public void Show(OvItem item)
    {
        if (item.ItemDesign is not { } design) return;
        Show(design);
        if (design is { ModuleType: ModuleType.Turret, EnhancementValue: > 0 } or { ModuleType: ModuleType.Recall or ModuleType.Bouncer })
            return;
        bonusContainer.Active = item.BonusEnhancementType != EnhancementType.None;
        if (bonusContainer.Active) ShowStat(sprBonusScript, txtBonusValue, item.BonusEnhancementType, item.BonusEnhancementValue);
    }

    /// <summary>Shows a piece that could be made or bought. Fine gear gets its bonus only then.</summary>
    public void Show(ItemDesign design)
    {
        shown = design;
        itemTypeText.Value = KindOf(design).Translate();
        bool hasSign = design.LogoSprite != null && design.ImageSpriteId != design.LogoSpriteId;
        profileImage.SetPicture(hasSign ? design.LogoSprite : design.ImageSprite);
        itemIconPanel.Active = hasSign;
        itemIconPanel.Get<Image>()?.Color = profileFrame.Color = design.Rarity.RarityColor();
        itemIcon.SetPicture(design.ImageSprite);
        enhanceContainer.Active = design.EnhancementType != EnhancementType.None;
        if (enhanceContainer.Active)
            ShowStat(sprEnhanceScript, txtEnhanceValue, design.EnhancementType,
                EquipmentStats.ValueOf(design, design.EnhancementType, design.EnhancementValue));
        ShowBonus(design);
        itemDescriptionText.Value = Describe(design);
        requirementsTitleText.Value = $"{"Requirements".Translate()}:";
        requirementsContainer.Active = !string.IsNullOrWhiteSpace(design.RequirementString);
        if (requirementsContainer.Active) requirementsPanel.InitializeRequirementsDisplay(design.RequirementSets);
        ShowTraining(design);
        PopulateRewardsList(design);
    }

    /// <summary>What a thing does here and now may change while somebody reads it, such as how long they would wait without it.</summary>
    protected override void Start() =>
        Follow(() => shown == null ? "" : Describe(shown), text => itemDescriptionText.Value = text, SecondsBetweenLooks);

    private static string Describe(ItemDesign design) => ItemUses.Describe(design) + TellOfResearch(design)
        + (design.IsTradable
            ? "" : $"\n<color=red>{"Contraband".Translate()} - {"This item cannot be traded in the market.".Translate()}</color>");

    /// <summary>
    /// Modules, stickers and hull skins are won long before the research without which nothing holds them. That of a starbase says nothing
    /// about the player's own ship.
    /// </summary>
    private static string TellOfResearch(ItemDesign design) =>
        !My.Place.Facilities.ResearchesForFleet && Usefulness.MissingResearch(My.Ship, design) is { } missing
            ? $"\n<color=yellow>{missing.Message.Translate()}</color>" : "";

    /// <summary>Ammunition, crafts and androids have no finer kind.</summary>
    private static string KindOf(ItemDesign design) =>
        design.ItemSubType == ItemSubType.None ? design.ItemType.ToReadableString() : design.ItemSubType.ToReadableString();

    private void ShowBonus(ItemDesign design)
    {
        double value = Math.Max(1, design.ModuleArgument);
        (SpriteDesign? icon, string? text) = design switch
        {
            { ModuleType: ModuleType.Recall or ModuleType.Bouncer } =>
                (SpriteManager.GetSpriteByKey("Icon_Charges"), Sum("USE".Translate())),
            { ModuleType: ModuleType.Turret } =>
                (SharedManager.Instance.GetStatSpriteIconByEnhanceType(EnhancementType.Hp), Sum(EnhancementType.Hp.ToShortString())),
            _ when Recipes.IsOneOfAKind(design) => (SharedManager.Instance.GetStatSpriteIconByEnhanceType(EnhancementType.None), "?? +??"),
            _ => (null, null),
        };
        bonusContainer.Active = text != null;
        sprBonusScript.SetImageSprite(icon);
        txtBonusValue.Value = text ?? "";

        string Sum(string label) => $"{label} +{value.Written("0.#")}";
    }

    private void ShowTraining(ItemDesign design)
    {
        trainingResultsPanel.Object.Active = design.IsXPBook || design.TrainingDesign != null;
        if (design.IsXPBook) trainingResultsPanel.ShowTrainingResultsPanelXPOnly(design.ModuleArgument);
        else if (design.TrainingDesign is { } training) trainingResultsPanel.ShowTrainingResultsPanel(training);
    }

    /// <summary>Their pictures may have to be fetched first. Then only the design that is still shown counts.</summary>
    private void PopulateRewardsList(ItemDesign design)
    {
        rewardPanel.Active = false;
        OvResourceGroup[] content = design.Content;
        if (!design.ShowReward || design.ItemSubType == ItemSubType.AIBook || content.Length == 0) return;
        int drawn = design.ModuleArgument;
        rewardListDescriptionText.Object.Active = content.Length > 1 && drawn >= 1 && drawn <= content.Length;
        rewardListDescriptionText.Value = drawn > 1
            ? "Receive {0} rewards from the following:".Translate($"<color=yellow>{drawn}</color>")
            : (design.ItemSubType == ItemSubType.Scratchy ? "You may win one of these:"
                : "Receive a reward from the following:").Translate();
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(content), endAction: _ =>
        {
            if (!this.Exists() || shown != design) return;
            rewardListItemTemplate.Fill(rewardListPanel, content,
                static (ItemOptionsReward cell, OvResourceGroup entry) => cell.UpdateUI(entry));
            rewardPanel.Active = true;
        });
    }

    private static void ShowStat(Image icon, Text text, EnhancementType type, double value)
    {
        icon.SetImageSprite(SharedManager.Instance.GetStatSpriteIconByEnhanceType(type));
        text.Value = EquipmentStats.Describe(type, value);
    }
}
