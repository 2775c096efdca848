using Orvane.Game.Adventure;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Home.Menus.Research;

/// <summary>What the chosen research is, what it takes, and what it makes better.</summary>
public sealed partial class ResearchMenuPanel
{
    public Image researchMenuSelectedItemImage = null!, researchMenuBuyCostIcon = null!, researchMenuProgressBar = null!;
    public Text researchMenuSelectedItemNameText = null!, researchMenuSelectedItemDescriptionText = null!, researchTimeText = null!;
    public Text researchNextText = null!, researchMenuBuyCostText = null!, researchMenuProgressText = null!, researchNeedText = null!;
    public SceneObject researchMenuButtons = null!, researchTimePanel = null!, researchMenuProgressBarFrame = null!,
        researchMenuBuyRushText = null!, researchMenuBuyWord = null!, researchPropAccelerationButton = null!;
    public Button researchMenuBuyButton = null!;

    /// <summary>The values of the item that the research improves.</summary>
    public ScrollList researchMenuInfoList = null!;

    private static int RushPriceOf(OvResearch running) => Prices.GetSpeedUpCostWithConstructionTime(running.ResearchTimeRemaining);

    /// <summary>
    /// How long the chosen research takes, or would if it began now, in seconds: less than its design says in lucky times.
    /// </summary>
    private int TimeOfChosen()
    {
        if (currentResearchDesignSelection is not { } design) return 0;
        if (Running is { } running && running.ResearchDesign == design) return (int)running.Duration;
        DateTime now = My.Now;
        return (int)(ResearchPace.EndOf(now, design.ResearchTime, SituationManager.Instance.Situations) - now).TotalSeconds;
    }

    private void ShowCard(ResearchDesign? design)
    {
        if (design == null) return;
        researchMenuSelectedItemImage.SetPicture(design.Sprite);
        researchMenuSelectedItemNameText.Value = design.ResearchName;
        researchMenuSelectedItemDescriptionText.Value = design.ResearchDescription;
        researchNextText.Value = design.NextDesign is { } next ? "Leads to {0}".Translate(next.ResearchName) : "";
        ItemSteps? steps = ItemSteps.Of(design);
        researchMenuInfoList.Object.Parent!.Active = steps != null;
        if (steps == null) return;
        researchMenuInfoList.Show(ItemStats.DescribeChanges(steps));
    }

    /// <summary>Shows what the player can do about the research now.</summary>
    private void ShowOffer(ResearchDesign? design, OvResearch? running)
    {
        if (design == null) return;
        bool isKnown = Researches.HasCompletedResearch(design.ResearchDesignId);
        bool isRunning = running?.ResearchDesign == design;
        researchTimePanel.Active = design.ResearchTime >= 1 && !isKnown;
        researchMenuProgressBarFrame.Active = researchMenuBuyRushText.Active = isRunning;
        researchMenuBuyWord.Active = researchPropAccelerationButton.Active = false;
        researchMenuBuyButton.Interactable = MayBuy;
        researchNeedText.Value = isKnown || isRunning ? "" : NeedOf(design);
        if (isKnown) Refuse("Completed", outOfReach);
        else if (isRunning) ShowProgress(running!);
        else if (LabLevel < design.RequiredLabLevel) Refuse("UPGRADE REQUIRED", Color.White);
        else if (design.RequiredResearchDesignId != 0 && !Researches.HasCompletedResearch(design.RequiredResearchDesignId))
            Refuse("Requirements Not Met", Color.White);
        else SetResearchCosts(design);
    }

    /// <summary>What has to come first; empty when nothing has.</summary>
    private string NeedOf(ResearchDesign design)
    {
        if (LabLevel < design.RequiredLabLevel) return "Needs lab level {0}".Translate(design.RequiredLabLevel);
        ResearchDesign? first = Researches.GetResearchDesignById(design.RequiredResearchDesignId);
        return first == null || Researches.HasCompletedResearch(first.ResearchDesignId) ? "" : "Needs {0}".Translate(first.ResearchName);
    }

    private void SetResearchCosts(ResearchDesign design)
    {
        researchMenuBuyWord.Active = true;
        if (RoomPrice.Of(design).Main is { } price) ShowPrice(price);
        else LabelBuyButton("FREE".Translate(), Color.White);
    }

    /// <summary>How far the research has come, and what its end would cost now.</summary>
    private void ShowProgress(OvResearch running)
    {
        int left = (int)running.ResearchTimeRemaining;
        double whole = running.Duration;
        researchMenuProgressText.Value = SharedManager.Instance.ConvertTimeToString(left);
        researchMenuProgressBar.FillAmount = whole > 0 ? Math.Clamp((float)((whole - running.ResearchTimeRemaining) / whole), 0, 1) : 1;
        int price = RushPriceOf(running);
        researchPropAccelerationButton.Active = price >= 1 && BoostGaugeUI.Ready == null && SpeedUpItem != null;
        if (BoostGaugeUI.Ready is { } gauge) LabelBuyButton(gauge.GainOn(left), Color.White);
        else if (price < 1) LabelBuyButton("FREE".Translate(), Color.White);
        else ShowPrice(price.ToRidudivObject());
    }

    private void ShowPrice(OvResourceGroup price)
    {
        LabelBuyButton(price.quantity.ToAmountString(), PriceColor.Of(PaymentHelper.Instance.CurrencyLackAmount(price) == 0));
        researchMenuBuyCostIcon.Object.Active = true;
        researchMenuBuyCostIcon.SetPicture(price.GetSpriteForReward());
    }

    private void Refuse(string why, Color color)
    {
        researchMenuBuyButton.Interactable = false;
        LabelBuyButton(why.Translate().ToUpperInvariant(), color);
    }

    private void LabelBuyButton(string words, Color color)
    {
        researchMenuBuyCostIcon.Object.Active = false;
        researchMenuBuyCostText.Value = words;
        researchMenuBuyCostText.Color = color;
    }
}
