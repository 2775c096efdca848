using Orvane.Game.Battle.Service;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Before the fight: the player chooses crew, looks at them, and may pay for a look at the boss.</summary>
public sealed partial class AdventureSceneUIManager
{
    private const double pressHoldTime = 0.5;
    private const float FadeSeconds = 0.5f, StartSeconds = 1;
    private const string SortSetting = "LastGroundCrewSortType", SpeedSetting = "GroundBattleSpeed",
        AutoSetting = "GroundAutoBattleEnabled";

    public SceneObject inventoryFrame = null!, adventureStartPanel = null!, characterSortButton = null!, scanEffect = null!;
    public ScrollList inventoryCharacterScroller = null!;
    public CrewSortTypeFilterDropdownMenu inventoryFilterPanel = null!;
    public Button startAdventureButton = null!, surrenderButton = null!, scanButton = null!;
    public Text startAdventureButtonText = null!, characterSortTypeText = null!, characterSortOrderText = null!, scanCostText = null!;
    private Text tollText = null!;

    private List<OvBattleCharacter> crew = [];
    private bool crewSortByDescending;
    private double lastPressTime;

    /// <summary>At whom the player looks. A figure that has left the screen isn't told when it is let go.</summary>
    private CharacterAdventureEntity? selectedCharacter
    {
        get => field is { Object: var figure } && figure.Exists() ? field : null;
        set;
    }

    /// <summary>The last press has shown their values, and chosen nobody.</summary>
    private CharacterAdventureEntity? lookedAt;

    /// <summary>Nobody can be pressed from the start of the fight until the first wave has come in.</summary>
    public bool inputLock { private get; set; }

    /// <summary>A stored choice that the list doesn't know becomes the first one.</summary>
    public SortType CurrentSort { get; set => field = Enum.IsDefined(value) ? value : SortType.ORD; }

    /// <summary>Lists the crew among whom the player chooses.</summary>
    public void OfferCrew(List<OvBattleCharacter> members)
    {
        crew = members;
        uiLayer.Active = true;
        uiLayer.Alpha = 0;
        uiLayer.Fade(1, FadeSeconds);
        SlideIn(inventoryFrame);
        CurrentSort = (SortType)Prefs.GetInt(SortSetting);
        SortCrewList();
        UpdateAdventureStartPanel();
        scanButton.Object.Active = ResearchManager.Instance.HasCompletedResearch(Scanning.Research);
        ShowScanPrice();
        // Rooms that rest take nothing from a fight on foot.
        tollText.Value = BattleManager.Instance.currentBattle is { } battle
            ? (BattleTolls.Accept(My.User, My.Ship, battle) with { Binds = null }).Words : "";
    }

    public void SortCrewList()
    {
        characterSortTypeText.Value = $"{CurrentSort}".Translate();
        characterSortOrderText.Value = (crewSortByDescending ? "DSC" : "ASC").Translate();
        inventoryCharacterScroller.Show(crew.Where(record => !Fight.selectedCharacterEntities.Exists(member => member.Character == record))
            .Order<OvBattleCharacter>(InventorySorting.OfCrew(CurrentSort, crewSortByDescending)));
    }

    /// <summary>
    /// A press on somebody takes them along or sends them back; a longer one shows their values. The next one on them counts, however
    /// long it is: slow hands know no short ones.
    /// </summary>
    public void CrewInputEvent(SceneObject crew, PointerMoment type, PointerEvent data)
    {
        if (type is PointerMoment.DragStart or PointerMoment.Drag or PointerMoment.DragEnd or PointerMoment.Wheel && inventoryFrame.IsShown)
            inventoryCharacterScroller.OnPointer(data);
        if (inputLock || EntityPicture.Of<CharacterAdventureEntity>(crew) is not { } member) return;
        double now = Stage.Clock.RealNow;
        switch (type)
        {
            case PointerMoment.Down:
                lastPressTime = now;
                selectedCharacter = member;
                Object.After((float)pressHoldTime, () =>
                {
                    if (selectedCharacter == member && lastPressTime == now) ShowCard(member);
                });
                break;
            case PointerMoment.Up:
                selectedCharacter = null;
                if (Fight.IsRunning) ShowTurnInsteadOf(member);
                break;
            case PointerMoment.Click:
                bool isMeant = now - lastPressTime < pressHoldTime || lookedAt == member;
                lookedAt = isMeant ? null : member;
                if (isMeant && member.IsAlive) Tap(member);
                break;
        }
    }

    public void UpdateAdventureStartPanel()
    {
        int count = Fight.selectedCharacterEntities.Count;
        startAdventureButton.Interactable = count > 0;
        startAdventureButtonText.Value = count > 0 ? "START ({0}/3) CREW)".Translate(count) : "SELECT CREW TO START".Translate();
    }

    protected override void Start()
    {
        inventoryFilterPanel.cellClickedDelegate += InventoryFilterButtonPressed;
        abilityAnimationScreen.Active = scanEffect.Active = false;
        HideFight();
    }

    private void Tap(CharacterAdventureEntity member)
    {
        if (Fight.IsRunning) ChooseTarget(member);
        else if (IsOwn(member))
        {
            SoundManager.Click();
            if (member.InBattle) gameManager.RemoveCrewFromBattle(member);
            else gameManager.AddCrewToBattle(member);
            ShowCard(member);
            SortCrewList();
        }
    }

    /// <summary>Only a key that is chosen from the list is kept for the next time.</summary>
    private void NextSortCrew()
    {
        CurrentSort++;
        SortCrewList();
    }

    private void ShowFilterPanel()
    {
        inventoryFilterPanel.OpenPanel(characterSortButton.Box.WorldPosition, characterSortButton.Box.Rect, (int)CurrentSort,
            characterSortButton.Box.Size.Y / 2 + 2);
    }

    private void InventoryFilterButtonPressed(int index)
    {
        CurrentSort = (SortType)index;
        SortCrewList();
        Prefs.Set(SortSetting, (int)CurrentSort);
        PlayerPrefsHelper.Save();
        inventoryFilterPanel.HideControlPanel();
    }

    private void ToggleCrewSortOrder()
    {
        crewSortByDescending = !crewSortByDescending;
        SortCrewList();
    }

    /// <summary>The game takes the price at once, as the server does.</summary>
    private void ScanEnemies()
    {
        My.User.Credits -= Scanning.Price;
        // The server takes nothing for a scan that fails.
        if (BattleManager.Instance.currentBattle is { } battle) BattleManager.Instance.ScanBattle(battle.BattleId, static ended =>
        {
            if (!ended.Succeeded) My.User.Credits += Scanning.Price;
        });
        ShowScanPrice();
        scanButton.Interactable = false;
        scanEffect.Active = true;
        scanEffect.Box.Scale = Vector2.One;
        scanEffect.Grow(new Vector2(0.01f, 1), FadeSeconds).Then(() =>
        {
            scanEffect.Active = false;
            gameManager.RevealEnemies();
        });
    }

    private void ShowScanPrice()
    {
        bool canPay = My.User.Credits >= Scanning.Price;
        scanButton.Interactable = canPay;
        scanCostText.Color = PriceColor.Of(canPay);
    }

    /// <summary>From here on the line stays as it is, and the fight has a way out of its own.</summary>
    private void StartAdventure()
    {
        inputLock = true;
        startAdventureButton.Interactable = surrenderButton.Interactable = false;
        Fight.autoBattleEnabled = Prefs.GetInt(AutoSetting) != 0;
        Fight.battleSpeed = Prefs.GetFloat(SpeedSetting, 1) is >= 1 and < 100 and var speed ? (int)speed : 1;
        inventoryFilterPanel.HideControlPanel();
        inventoryFrame.Slide(Below(inventoryFrame), FadeSeconds).With(Ease.Linear).Then(() => inventoryFrame.Active = false);
        adventureStartPanel.Fade(0, StartSeconds).Then(() => adventureStartPanel.Active = false);
        ClearCards();
        controlPanel.Object.Active = autoBattleButton.Active = gameSpeedButton.Active = true;
        ShowFightOptions();
        controlPanel.friendlyStatsPanel.Show(null);
        controlPanel.enemyStatsPanel.Show(null);
        SlideIn(controlPanel.Object);
        SoundManager.Instance.PlayMusic("Battle");
        gameManager.RemovePreviewEnemies();
        gameManager.SendCrewSelectionManualCommandToServer();
        Object.After(StartSeconds, gameManager.StartAdventure);
    }

    /// <summary>Beside the lower edge of the screen, where nobody sees it.</summary>
    private static Vector2 Below(SceneObject panel) => new(0, -panel.Box.Size.Y);

    private static void SlideIn(SceneObject panel)
    {
        panel.Box.Offset = Below(panel);
        panel.Slide(default, FadeSeconds).With(Ease.Linear);
    }

    private void Surrender()
    {
        adventureStartPanel.Active = inventoryFrame.Active = false;
        gameManager.FinalizeBattle(OutcomeType.DefenderWon);
    }
}
