using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Crew.Blending;

/// <summary>Where spare crew retires, by one of the player's rooms. What they knew becomes items.</summary>
public sealed partial class BlenderMenuPanel : MenuPanel<OvMainRoom>
{
    private const int LongestCountdown = 3;
    private const float LookInterval = 0.1f;

    public Text rarityFilterButtonText = null!, pointsContributionText = null!, selectedCrewNameText = null!, selectedCrewLevelText = null!,
        selectedCrewCollectionText = null!;
    public Text totalBlendedText = null!, totalPointsBarText = null!, warningText = null!;
    public SceneObject nobodyStoredText = null!, crewLockPanel = null!;
    public Button selectedCrewPreviousButton = null!, selectedCrewNextButton = null!, blendButton = null!;
    public SceneObject selectedCrewFrame = null!;
    public Image roomPicture = null!, totalPointsCurrentBar = null!, totalPointsIncrementBar = null!;

    private OvCharacter[] availableCrews = [], currentRarityCrews = [];
    private int selectedCrewIndex;
    private CharacterUIEntity? selectedDuplicateCrew;

    protected override OvMainRoom Sample =>
        My.Ship.OvMainRooms.FirstOrDefault(static room => room.RoomType == RoomType.Recycling)
        ?? My.Ship.OvMainRooms[0];

    private Rarity CurrentCrewRarity { get; set => field = value is < Rarity.Common or > Rarity.Legendary ? Rarity.Common : value; }

    private int currentPoints => Subject.CapacityUsed;
    private int Capacity => Subject.RoomDesign?.Capacity ?? 0;
    private OvCharacter? Chosen => currentRarityCrews.ElementAtOrDefault(selectedCrewIndex);
    private int Contribution => Chosen?.CharacterDesign is { } design ? DnaPoints.Of(design.Rarity) : 0;

    public override void ShowMenu()
    {
        ClosePurchasePanel();
        RefreshPoints();
        base.ShowMenu();
    }

    /// <summary>The values of whoever is chosen would cover the panel above.</summary>
    public override void OnMenuPanelFocus(bool isFocused)
    {
        if (!isFocused) CloseValues();
    }

    /// <summary>The next rarity of the crew that can retire.</summary>
    public void ChangeRaritySelection()
    {
        CurrentCrewRarity++;
        UpdateCurrentRarityCrews(0);
    }

    public void ChangeCrewSelection(int mod)
    {
        if (currentRarityCrews.Length > 0)
            UpdateCurrentRarityCrews((selectedCrewIndex + mod + currentRarityCrews.Length) % currentRarityCrews.Length);
    }

    public void BlendCrew()
    {
        if (Chosen is not { CharacterDesign: { } design } member) return;
        if (member.IsFavourite)
            AlertController.ShowAlert("Error".Translate(),
                "You cannot blend this crew because you have locked it as a favourite.".Translate(), isError: true);
        else AlertController.Ask(CrewTolls.Retire(member, Subject), "Blend".Translate().ToUpperInvariant(),
            "Do you want to convert {0} into DNA? This can not be undone!".Translate($"<color=yellow>{member.CharacterName}</color>"),
            () => BlendCrewConfirmed(member), countdown: Math.Clamp((int)design.Rarity - 1, 0, LongestCountdown));
    }

    /// <summary>Whoever is in no room and free to go can retire.</summary>
    protected override void Start()
    {
        Follow(() => My.Ship.CharactersInInventory.Where(IsOffered).ToArray(), ShowCrew, LookInterval);
        Follow(() => Chosen?.IsFavourite == true, isLocked => crewLockPanel.Active = isLocked);
        // An upgrade may end meanwhile, and the points of who has retired come when nothing else is under way.
        Follow(() => (Subject.RoomDesignId, currentPoints), _ =>
        {
            titleText!.Value = Subject.RoomName;
            roomPicture.SetPicture(Subject.RoomDesign?.InteriorSprite);
            RefreshPoints();
            UpdateCurrentRarityCrews(selectedCrewIndex);
        });
    }

    /// <summary>Whoever is locked from here, in their profile, stays in sight with the lock until somebody retires.</summary>
    private bool IsOffered(OvCharacter member) => member.CharacterDesign != null && (member.CanBeBlended
        || (member is { IsFavourite: true, RoomId: 0, CanBeEnhanced: true } && availableCrews.Contains(member)));

    private void BlendCrewConfirmed(OvCharacter member)
    {
        CharacterManager.Instance.BlendCharacter(Subject.RoomId, member.CharacterId, this.WaitThen(() =>
        {
            SoundManager.Instance.PlaySound("Blend.ogg");
            SoundManager.Instance.PlaySound("ship/mixer");
            BlendCrewAnimation();
            selectedCrewIndex--;
            availableCrews = Array.FindAll(availableCrews, static other => other.CanBeBlended);
        }));
    }

    private void BlendCrewAnimation()
    {
        OvAnimation? death = AnimationManager.Instance.GetAnimationByKey("CrewDeath");
        foreach (CharacterPartObject part in selectedDuplicateCrew?.Figure?.parts ?? [])
            AnimationManager.Instance.CreateAnimationObject(death, "AnimationObject", part.Box.WorldPosition, Object, destroy: true);
        SoundManager.Instance.PlaySound("CharacterExplosion.ogg");
    }

    private void ShowCrew(OvCharacter[] free)
    {
        if (free.Length == 0 && My.Ship.CharactersInInventory.Count < 2) CurrentCrewRarity = Rarity.Common;
        else if (availableCrews.Length == 0)
            CurrentCrewRarity = free.Select(static member => member.CharacterDesign!.Rarity).Append(Rarity.Legendary).Min();
        availableCrews = free;
        UpdateCurrentRarityCrews(selectedCrewIndex);
    }

    private void UpdateCurrentRarityCrews(int index)
    {
        rarityFilterButtonText.Value = $"{CurrentCrewRarity}".Translate().ToUpperInvariant();
        rarityFilterButtonText.Color = CurrentCrewRarity.RarityColor();
        currentRarityCrews = Array.FindAll(availableCrews, member => member.CharacterDesign!.Rarity == CurrentCrewRarity);
        selectedCrewIndex = Math.Clamp(index, 0, Math.Max(0, currentRarityCrews.Length - 1));
        UpdateCrewSelectionPanel();
        UpdatePointsBar();
        ShowItems();
    }

    private void UpdateCrewSelectionPanel()
    {
        bool isSomebodyStored = availableCrews.Length > 0;
        nobodyStoredText.Active = !isSomebodyStored;
        selectedCrewPreviousButton.Object.Active = selectedCrewNextButton.Object.Active = isSomebodyStored;
        selectedCrewPreviousButton.Interactable = selectedCrewIndex > 0;
        selectedCrewNextButton.Interactable = selectedCrewIndex < currentRarityCrews.Length - 1;
        int chairs = Subject.RoomDesign?.ManufactureCapacity ?? 0;
        int taken = Subject.BlendedCrews.Count;
        totalBlendedText.Value = $"{taken}/{chairs}";
        blendButton.Interactable = Chosen != null && taken < chairs && currentPoints < Capacity;
        pointsContributionText.Value = $"+{Contribution}";
        selectedCrewNameText.Value = Chosen?.CharacterName ?? "";
        selectedCrewLevelText.Value = Chosen is { } member ? $"{"LV".Translate()} {member.Level}" : "";
        CollectionDesign? collection = Chosen?.CharacterDesign?.CollectionDesign;
        selectedCrewCollectionText.Value = collection?.CollectionName ?? "";
        selectedCrewCollectionText.Color = collection is { Color: var tint } ? new(tint.R, tint.G, tint.B) : Color.White;
        selectedDuplicateCrew = null;
        if (Chosen == null)
        {
            SharedManager.Instance.DestroyAllChildObjects(selectedCrewFrame);
            return;
        }
        selectedDuplicateCrew = CrewCards.CreateFigure(selectedCrewFrame, Chosen, isTouched: true);
        selectedDuplicateCrew.Figure!.showsStats = true;
    }

    private void CloseValues() => selectedDuplicateCrew?.Figure?.CloseStatsPanel();

    private void UpdatePointsBar()
    {
        // With all open that the room can make, more still fits in.
        int most = nextUnlockRarity > highestUnlockedRarity ? DnaPoints.For(nextUnlockRarity) : Capacity;
        int after = currentPoints + Contribution;
        totalPointsBarText.Value = $"{currentPoints}<color=lime>(+{Contribution})</color>/{most}";
        totalPointsCurrentBar.FillAmount = Ratio.Of(currentPoints, most);
        totalPointsIncrementBar.FillAmount = Ratio.Of(after, most);
        warningText.Value = Chosen == null ? "" : CrewTolls.Retire(Chosen, Subject).Wasted ?? "";
    }
}
