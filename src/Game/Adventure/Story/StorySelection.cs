using Orvane.Game.Store.Payments;

namespace Orvane.Game.Adventure.Story;

/// <summary>One choice of a story, with its price.</summary>
public class StorySelection : Component
{
    /// <summary>The last of the event's costs.</summary>
    public OvResourceGroup? rewardItem;

    public SceneObject? buttonIcon, priceContainer, priceIcon, infoButton;
    public Text? buttonText, priceText;

    private Action<OvMissionEvent>? chosen;

    /// <summary>The event that follows when the player chooses this.</summary>
    public OvMissionEvent OvMissionEvent { get; set; } = null!;

    /// <summary>The player meets what it asks for, and has what it costs.</summary>
    public bool IsWithinReach => ExpressionHelper.EvaluateForPlayer(OvMissionEvent.RequirementString)
        && (rewardItem is not { } price || PaymentHelper.Instance.CurrencyLackAmount(price) == 0);

    public void ShowChoice(OvMissionEvent step, Action<OvMissionEvent> choose)
    {
        OvMissionEvent = step;
        chosen = choose;
        Object.Name = $"choice-{step.MissionEventId}";
        UpdateUI();
    }

    public virtual void UpdateUI()
    {
        buttonText?.Value = OvMissionEvent.Title.Length > 0 ? OvMissionEvent.Title : "Continue".Translate();
        rewardItem = OvMissionEvent.CostItems.LastOrDefault();
        priceContainer?.Active = rewardItem != null;
        if (rewardItem is { } price)
        {
            priceIcon?.Get<Image>()?.SetPicture(price.GetSpriteForReward());
            priceText?.Value = price.quantity.ToAmountString();
        }
        bool isVote = OvMissionEvent is { MissionEventType: MissionEventType.Votes, EventXmlString.Length: > 0 };
        infoButton?.Active = isVote;
        buttonIcon?.Active = isVote && OvMissionEvent.SituationDesign != null;
        if (isVote && OvMissionEvent.SituationDesign is { } situation) buttonIcon?.Get<Image>()?.SetPicture(situation.IconSprite);
    }

    public virtual void SelectStory()
    {
        if (!ExpressionHelper.EvaluateForPlayer(OvMissionEvent.RequirementString))
        {
            if (OvMissionEvent.RequirementSets.Count > 0)
                AlertController.ShowAlert(new("Requirements Not Met".Translate(),
                    "You are not eligible to select this option until the following requirements have been fulfilled:".Translate(),
                    IsError: true, Requirements: OvMissionEvent.RequirementSets));
        }
        else if (rewardItem is not { } price) Choose();
        else PaymentHelper.Instance.Raise(this, price, Choose);
    }

    private void InfoButtonClicked() =>
        AlertController.ShowAlert(OvMissionEvent.Title, OvMissionEvent.SituationDesign?.SituationDescription ?? "");

    private void Choose() => chosen?.Invoke(OvMissionEvent);
}
