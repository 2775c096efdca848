using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Menus.Research;

/// <summary>What can be researched in a laboratory, and what has been.</summary>
public sealed partial class ResearchMenuPanel : MenuPanel<RoomMainEntity>
{
    internal const string Available = "Available";

    internal static readonly Color outOfReach = new(0.5f, 0.5f, 0.5f);

    /// <summary>Null until something is chosen.</summary>
    public ResearchDesign? currentResearchDesignSelection;

    public ScrollList researchMenuItemsList = null!;
    public SceneObject researchMenuTopInfoPanel = null!, noResearchText = null!;

    private const double Surprise = 1;

    private List<ListedResearch> listed = [];

    /// <summary>When the list last chose something else than the player had.</summary>
    private double chosenAnewAt = double.NegativeInfinity;

    /// <summary>Whoever was about to hurry a research that has just ended doesn't mean the next one.</summary>
    private bool MayBuy => Stage.Clock.RealNow - chosenAnewAt >= Surprise && !ResearchManager.IsUncertain;

    private static ResearchManager Researches => ResearchManager.Instance;

    /// <summary>What is under way; null while the laboratory rests.</summary>
    private static OvResearch? Running => Researches.GetCurrentResearch(false);

    private int LabLevel => Subject.Room?.Level ?? 0;

    protected override RoomMainEntity Sample => MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
        .First(static room => room.Room?.RoomType == RoomType.Research);

    /// <summary>Lists everything anew. What was chosen stays chosen if it can be researched; else what is under way comes first.</summary>
    public void UpdateResearchMenu()
    {
        ResearchDesign? wished = currentResearchDesignSelection is { } chosen && IsAvailable(chosen)
            ? chosen : Researches.GetCurrentResearch(true)?.ResearchDesign;

        List<ResearchDesign> all = Researches.GetResearchDesigns().FindAll(IsForThisShip);
        List<ResearchDesign> available = all.FindAll(IsAvailable);
        ILookup<bool, ResearchDesign> others = all.Where(design =>
            !IsAvailable(design) && design.VisibilityFlags != VisibilityFlags.AlwaysHide)
            .ToLookup(design => Researches.HasCompletedResearch(design.ResearchDesignId));
        // Of a line that is closed its next step is shown, of one that is known the last.
        List<ResearchDesign> closed = [.. LinesOf(others[false]).Select(Researches.GetFirstResearchDesignInTree).OfType<ResearchDesign>()
            .Where(design => !IsDesignBoostGauge(design))];
        List<ResearchDesign> known = [.. LinesOf(others[true]).Select(Researches.GetLastResearchDesignInTree).OfType<ResearchDesign>()
            .Where(design => !IsDesignBoostGauge(design))];

        ListPart<ListedResearch>[] parts = [ListBelow(Available, available), ListBelow("Unavailable", closed),
            ListBelow("Completed", known)];
        researchMenuItemsList.Show(parts, Choose);
        ResearchDesign? before = currentResearchDesignSelection;
        listed = [.. parts.SelectMany(static part => part.Records)];
        if ((parts[0].Records.FirstOrDefault(entry => entry.Design == wished) ?? listed.FirstOrDefault()) is { } entry)
            SelectResearchItem(entry);
        if (before != null && before != currentResearchDesignSelection) chosenAnewAt = Stage.Clock.RealNow;
        ShowNoResearchMessage(available.Count == 0 && !others[true].Any());
    }

    /// <summary>Shows the card of an entry.</summary>
    public void SelectResearchItem(ListedResearch entry)
    {
        SoundManager.Instance.PlaySound("UISelect.ogg");
        researchMenuItemsList.Chosen = entry;
        currentResearchDesignSelection = entry.Design;
    }

    protected override void Start()
    {
        Follow(() => (Running, Known: Researches.GetTotalCompletedResearch(), LabLevel), _ => UpdateResearchMenu());
        Follow(() => currentResearchDesignSelection, chosen =>
        {
            // Whoever has come here because of it didn't choose it in the list.
            researchMenuItemsList.Chosen = listed.Find(entry => entry.Design == chosen);
            ShowCard(chosen);
        });
        Follow(() => (currentResearchDesignSelection, Running, Left: (int)(Running?.ResearchTimeRemaining ?? 0), My.Purse.Ridudiv,
            My.Purse.Supplies, My.Ship.TotalGas, MayBuy),
            shown => ShowOffer(shown.currentResearchDesignSelection, shown.Running));
        Follow(TimeOfChosen, seconds => researchTimeText.Value = SharedManager.Instance.ConvertTimeToString(seconds));
        Follow(static () => Running is { ResearchTimeRemaining: > 0 } running ? running : null, FollowResearch);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        EventManager.AddListener(BroadcastEventType.UseResearchAccelerationItem, UseResearchAccelerationItem);
    }

    protected override void OnDisable()
    {
        EventManager.RemoveListener(BroadcastEventType.UseResearchAccelerationItem, UseResearchAccelerationItem);
        base.OnDisable();
    }

    /// <summary>The gauge can't be researched where there is none. From the league that isn't seen.</summary>
    private static bool IsDesignBoostGauge(ResearchDesign design) =>
        My.Place.TakesDeliveries && design.ResearchDesignId == BoostGaugeUI.Research
        && SettingsManager.Instance.settings.BoostGaugeMobile <= 0;

    private static bool IsForThisShip(ResearchDesign design) => design.IsFor(My.Place.Facilities.ResearchesForFleet);

    private bool IsAvailable(ResearchDesign design) => design == Running?.ResearchDesign
        || Researches.AvailableForResearch(design, LabLevel) && !IsDesignBoostGauge(design);

    private static IEnumerable<List<ResearchDesign>> LinesOf(IEnumerable<ResearchDesign> designs) =>
        designs.GroupBy(design => design.LogoSpriteId).Select(static line => line.ToList());

    private static ListPart<ListedResearch> ListBelow(string heading, List<ResearchDesign> designs) =>
        new(heading.Translate(), designs.ConvertAll(design => new ListedResearch(design, heading)));

    /// <summary>Where nothing can be researched yet, whoever presses something reads what it takes.</summary>
    private void Choose(ListedResearch entry)
    {
        SelectResearchItem(entry);
        ShowNoResearchMessage(false);
    }

    private void ShowNoResearchMessage(bool isShown)
    {
        noResearchText.Active = isShown;
        researchMenuTopInfoPanel.Active = researchMenuButtons.Active = !isShown;
    }
}
