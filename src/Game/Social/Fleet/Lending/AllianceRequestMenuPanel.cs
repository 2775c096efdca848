using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet.Lending;

/// <summary>The crew that members lend to each other, for one of the player's rooms.</summary>
public sealed class AllianceRequestMenuPanel : MenuPanel<RoomEntity>
{
    private static readonly SortType[] orders = [.. Enum.GetValues<SortType>().Where(static type => type != SortType.ORD)];

    /// <summary>What somebody does in a fight.</summary>
    private static readonly (string Icon, SortType Type)[] fighting =
    [
        ("Training_HP_icon", SortType.HP), ("Training_ATK_icon", SortType.ATK), ("Training_REPAIR_icon", SortType.RPR),
        ("Training_ABILITY_icon", SortType.ABL), ("Training_STA_icon", SortType.STA),
    ];

    /// <summary>The posts where they help, and what they stand.</summary>
    private static readonly (string Icon, SortType Type)[] serving =
    [
        ("Training_PILOT_icon", SortType.PLT), ("Training_ENGINE_icon", SortType.ENG), ("Training_SCI_icon", SortType.SCI),
        ("Training_WEAPON_icon", SortType.WPN), ("Training_RST_icon", SortType.RST),
    ];

    public Template rarityBadgeTemplate = null!;

    private SceneObject mainPanel = null!, waitPanel = null!, busySign = null!, crewRarityBadgePanel = null!, characterDisplayPanel = null!;
    private Text waitText = null!, crewNameText = null!, crewAbilityNameText = null!, crewOwnerNameText = null!,
        crewDonationTimerText = null!, borrowButtonText = null!;
    private Button borrowButton = null!;
    private Dropdown sortDropdown = null!;
    private Image crewCollectionIcon = null!, crewAbilityIcon = null!;
    private ScrollList charactersList = null!, crewPrimaryStatsPanel = null!, crewSecondaryStatsPanel = null!;
    private List<OvMainCharacter> allianceCharacters = [];
    private OvMainCharacter? selected;
    private bool hasBorrowed;

    /// <summary>What the list goes by, and what its cells tell of everybody.</summary>
    internal SortType CurrentSort => orders[sortDropdown.Value];

    protected override RoomEntity Sample => MainSceneController.Instance!.playerShipEntity!.roomEntities[0];

    public override void ShowMenu()
    {
        borrowButtonText.Value = "Borrow".Translate();
        sortDropdown.Keys = [.. orders.Select(static type => $"{type}")];
        base.ShowMenu();
        RefreshMenu();
    }

    protected override void Awake()
    {
        base.Awake();
        MessageManager.newMessageDelegate += Hear;
    }

    protected override void OnDestroy() => MessageManager.newMessageDelegate -= Hear;

    protected override void Start()
    {
        Follow(() => Math.Max(0, (int)(selected?.DeploymentTimeRemaining ?? 0)),
            left => crewDonationTimerText.Value = SharedManager.Instance.ConvertTimeToString(left));
        // Whoever has gone home meanwhile can't come any more.
        Follow(() => allianceCharacters.Exists(static member => member.DeploymentExpired), hasGone =>
        {
            if (hasGone) RefreshMenu();
        });
    }

    /// <summary>Somebody may have lent somebody: the list gains them under the player's eyes.</summary>
    private void Hear(OvMessage message, bool isPushed)
    {
        if (isPushed && !waitPanel.Active && message.AllianceId == My.User.AllianceId && message.ActivityType == ActivityType.Donated)
            Download();
    }

    private void RefreshMenu()
    {
        bool isCandidate = My.User.AllianceMembership == AllianceMembership.Candidate;
        Wait(isCandidate ? "Pending Membership Approval..." : "Retrieving Data...");
        busySign.Active = !isCandidate;
        if (!isCandidate) Download();
    }

    private void Download() =>
        AllianceManager.Instance.DownloadAllianceDonatedCharacters(this.WhileHere<List<OvMainCharacter>>(ended =>
        {
            if (ended.Succeeded) AllianceCharactersDownloaded(ended.Value);
            else AlertController.ShowError(ended.Message, HandleClose);
        }), My.Fleet?.AllianceId ?? 0, 0, 0);

    private void Wait(string reason)
    {
        mainPanel.Active = false;
        waitPanel.Active = true;
        waitText.Value = reason.Translate();
    }

    private void AllianceCharactersDownloaded(List<OvMainCharacter> lent)
    {
        if (lent.Count == 0)
        {
            // That nobody else is left is no failure.
            if (hasBorrowed) HandleClose();
            else AlertController.ShowAlert("Fleet".Translate(),
                "There are no donated crews currently available in this Fleet.".Translate(), isError: true, HandleClose);
            return;
        }
        allianceCharacters = lent;
        lent.ForEach(My.Ship.InitializeItemsForCharacter);
        this.Fetch(AssetDownloadHelper.FilesOf([.. lent.Select(static member => member.CharacterDesign),
            .. lent.SelectMany(static member => member.EquippedItems, static (_, item) => item.ItemDesign)]), () =>
        {
            waitPanel.Active = false;
            mainPanel.Active = true;
            SortCharactersList();
            SelectCharacter(allianceCharacters.Find(member => member.CharacterId == selected?.CharacterId) ?? allianceCharacters[0]);
        });
    }

    private void SortCharactersList()
    {
        SortType by = CurrentSort;
        IEnumerable<OvMainCharacter> sorted = by switch
        {
            SortType.ID => allianceCharacters,
            SortType.LVL => allianceCharacters.OrderByDescending(static member => member.Level),
            SortType.RAR => allianceCharacters.OrderByDescending(static member => member.CharacterDesign?.Rarity),
            SortType.SET => allianceCharacters.OrderBy(static member => member.CharacterDesign?.CollectionDesignId),
            _ => allianceCharacters.OrderByDescending(member => CrewFigure.ValueOf(member, by)),
        };
        charactersList.Show(sorted, SelectCharacter);
        charactersList.Chosen = selected;
    }

    private void SelectCharacter(OvMainCharacter member)
    {
        selected = member;
        charactersList.Chosen = member;
        CharacterDesign design = member.CharacterDesign!;
        AllianceRequestMenuCharacterButton.CreateFigure(characterDisplayPanel, member);
        CrewCards.ShowRarity(crewRarityBadgePanel, rarityBadgeTemplate, design.Rarity);
        crewNameText.Value = member.CharacterName;
        crewNameText.Color = design.Rarity.RarityColor();
        crewAbilityNameText.Value = design.SpecialAbilityType.ToNameString();
        crewOwnerNameText.Value = $"{"Owner".Translate()}:\n{member.OwnerUsername.WithoutMarks()}";
        crewCollectionIcon.ShowAny(design.CollectionDesign?.IconSprite);
        crewAbilityIcon.SetPicture(design.AbilityPicture);
        crewPrimaryStatsPanel.Show([.. fighting.Select(Skill)]);
        crewSecondaryStatsPanel.Show([.. serving.Select(Skill), new("RunSpeed_Icon", "SPD", $"{design.WalkingSpeed:0}-{design.RunSpeed:0}")]);
        // By name, since the player has other ships in the league.
        borrowButton.Interactable = member.OwnerUsername != My.User.Name;

        LentSkill Skill((string Icon, SortType Type) skill) =>
            new(skill.Icon, $"{skill.Type}", CrewFigure.StatOf(member, skill.Type) ?? "");
    }

    private void ShowAbilityInfo()
    {
        if (selected is { CharacterDesign: { } design } member)
            CrewCards.ExplainAbility(design, member, member.Level < CrewLevels.FirstAbility);
    }

    private void BorrowCharacter()
    {
        if (selected is not { } member || !FleetRights.Allow(HelmDeed.DeployCrew)) return;
        if (CrewPlaces.Refuse(My.Ship, member, Subject.Room!) is { } reason)
        {
            AlertController.ShowError(reason);
            return;
        }
        Wait("Sending request...");
        // Whoever has closed the menu meanwhile still hears of it, and sees the guest come.
        AllianceManager.Instance.BorrowCharacter(member.CharacterId, CrewQuarters.Instance!.WhileHere<OvMainCharacter>(ended =>
        {
            if (!ended.Succeeded)
            {
                AlertController.ShowError(ended.Message, this.Exists() ? HandleClose : null);
                return;
            }
            AddGuest(ended.Value);
            AlertController.ShowAlert("Request Successful".Translate(),
                $"{"Your requested Fleet crew has arrived on your ship!".Translate()}\n{Jobs.TellPlace(ended.Value)}".TrimEnd());
            hasBorrowed = true;
            if (this.Exists()) RefreshMenu();
        }));
    }

    /// <summary>The guest steps aboard, into the room that asked for them.</summary>
    private void AddGuest(OvMainCharacter guest)
    {
        OvMainCharacter member = CharacterManager.Instance.Welcome(guest);
        CharacterManager.Instance.CreateCrew(EntityCategory.Main, MainSceneController.Instance?.playerShipEntity, Subject, member,
            CrewQuarters.Instance!.CrewInputEvent, showsStats: false);
    }
}
