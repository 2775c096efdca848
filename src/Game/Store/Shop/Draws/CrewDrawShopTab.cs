using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Store.Shop.Draws;

/// <summary>All draws with their prices, in any panel that has a place for them.</summary>
public sealed class CrewDrawShopTab : Component
{
    public ScrollList drawsSelectionList = null!;
    public SceneObject drawCountPanel = null!;

    /// <summary>Draws that are left today.</summary>
    public Text drawCountText = null!;

    public Text greetingText = null!;

    protected override void Start()
    {
        // Whoever is to be shown their first draw finds it where the list begins.
        drawsSelectionList.Locked = TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= TutorialStep.TapCrewButton;
        Follow(static () => (Recruiting.DrawsLeft, CharacterManager.Instance.GetAllDrawDesigns().Count), _ => UpdateCrewsSubMenu());
        Follow(static () => Recruiting.DrawsLeft > 0 ? "{0} draws left today".Translate(Recruiting.DrawsLeft)
            : "Next draw in {0}".Translate(SharedManager.Instance.UntilTomorrow), left => drawCountText.Value = left);
        // Whoever pays for somebody knows before whether they can come along.
        Follow(static () => (IsFull: My.Ship.TotalOwnedCrewOnShip >= My.Ship.CrewCapacity,
                HasHired: Array.Exists(My.Ship.Characters, TutorialManager.IsHiredAboard)), crew => greetingText.Value = crew.IsFull
            ? $"<color=yellow>{CrewPlaces.TellOfBunks(My.Ship)
                ?? "No bunk is free. Whoever you hire waits beside the shop until there is one.".Translate()}</color>"
            : (crew.HasHired ? "For minerals and gas: the more people you have, the dearer the next."
                : "Everybody in here is between two jobs. Some have been for years.").Translate());
        // Here nothing is chosen before it is bought.
        if (GuideController.Instance.GetCurrentGuideType() == GuideType.BuyCharacter)
            GuideController.Instance.ToggleGuideEvent(GuideEvent.ShopItemClicked, forceToggle: true);
    }

    public void UpdateCrewsSubMenu()
    {
        drawCountPanel.Active = SettingsManager.Instance.settings.MaxDailyDraws > 0;
        drawsSelectionList.Show(CharacterManager.Instance.GetAllDrawDesigns(), PurchaseNewCrew);
    }

    public void PurchaseNewCrew(DrawDesign design)
    {
        SoundManager.Click();
        if (Recruiting.DrawsLeft > 0 && Recruiting.HasPlace())
            Recruiting.CrewPurchaseConfirmed(this, design, newcomer => Present(new(newcomer, design)));
    }

    private static void Present(Recruit recruit)
    {
        TutorialManager.Instance.FadeOutTutorial();
        MenuPanelController.CloseAllMenuPanels();
        AlertController.HideAlert();
        CrewDisplaySceneController.Enter(recruit);
    }
}
