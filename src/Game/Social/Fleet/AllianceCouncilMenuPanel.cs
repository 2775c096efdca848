using Orvane.Game.Store;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>The way from the ship's embassy to a fleet: the player's own, one to join, or one to found.</summary>
public sealed class AllianceCouncilMenuPanel : MenuPanel
{
    private SceneObject mainView = null!, creationView = null!, badgesView = null!, infoButton = null!, createButton = null!;
    private Text descriptionText = null!, joinButtonText = null!, createNameErrorText = null!, createCostText = null!;
    private TextField createNameField = null!;
    private Button confirmCreateButton = null!;
    private Image createBadgeIcon = null!;
    private ScrollList badgeList = null!;
    private SpriteDesign? selectedBadgeSprite;

    private static AllianceManager Fleets => AllianceManager.Instance;

    protected override void Start()
    {
        createCostText.Value = FleetSizes.FoundingPrice.ToAmountString();
        Follow(static () => My.Purse.Ridudiv >= FleetSizes.FoundingPrice, canPay => createCostText.Color = PriceColor.Of(canPay));
        Follow(static () => My.Fleet?.AllianceName, name =>
        {
            infoButton.Active = name != null;
            createButton.Active = name == null;
            joinButtonText.Value = (name == null ? "Join" : "Search").Translate();
            descriptionText.Value = (name == null
                ? "Don't fight alone. Join a Fleet today and fight together!" : "Welcome to Fleet Command!").Translate();
        });
        Follow(() => selectedBadgeSprite, badge => createBadgeIcon.SetPicture(badge ?? SpriteManager.GetSpriteByKey("NoneAllianceIcon")));
    }

    private void AllianceInfoButtonClicked() => AllianceMenuPanel.Open();

    private void OpenJoinAlliancePanel() => AllianceSearchMenuPanel.Open();

    private void OpenCreateAlliancePanel() => Show(creationView);

    private void ShowMainPanel() => Show(mainView);

    private void ChangeAllianceBadge()
    {
        badgeList.Show(BadgeItem.All, SetNewBadge);
        Show(badgesView);
    }

    private void CloseBadgesPanel() => Show(creationView);

    private void SetNewBadge(SpriteDesign sprite)
    {
        selectedBadgeSprite = sprite;
        CloseBadgesPanel();
    }

    private void Show(SceneObject view)
    {
        SoundManager.Click();
        foreach (SceneObject other in new[] { mainView, creationView, badgesView }) other.Active = other == view;
    }

    private void ConfirmAllianceCreation()
    {
        string name = createNameField.Value.Trim();
        createNameErrorText.Value = name.Length == 0 ? "You must choose a name for your Fleet!".Translate()
            : Names.Refuse(name) is { } reason ? reason
            : selectedBadgeSprite == null ? "You must choose a badge for your Fleet!".Translate() : "";
        if (createNameErrorText.Value.Length > 0) return;
        if (RidudivExchange.CanPay(FleetSizes.FoundingPrice)) CreateAlliance(name, selectedBadgeSprite!.SpriteId);
    }

    /// <summary>Founds a fleet that everybody can join at first.</summary>
    private void CreateAlliance(string name, int badge)
    {
        confirmCreateButton.Interactable = false;
        Fleets.CreateAlliance(AlertController.WaitForAnswer<OvAlliance>(ended =>
        {
            if (ended.Succeeded)
                AlertController.ShowAlert("Fleet".Translate(),
                    "You are now the founder of \"{0}\". Congratulations!".Translate(ended.Value.AllianceName.WithoutMarks()));
            else AlertController.ShowError(ended.Message);
            if (!this.Exists()) return;
            confirmCreateButton.Interactable = true;
            if (ended.Succeeded) HandleClose();
        }, "Creating...".Translate()), name, badge, 0, requiresApproval: false);
    }
}
