using System.Globalization;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>For those who make missions: looks at any crew design and puts somebody of it aboard, at any level.</summary>
public sealed class CrewBuilderBehaviour : Component
{
    private const int FirstDesign = 17, DownloadsAtOnce = 20, MostAtOnce = 25;

    private static readonly string[] equipmentSlots = ["Head", "Body", "Leg", "Weapon", "Accessory", "Pet"];

    public SceneObject crewPurchaseRarityPanel = null!;
    public Template rarityStarPref = null!, rarityStarLegendaryPref = null!;
    public Image profile = null!, abilityIcon = null!, collectionSkillIcon = null!;
    public TextField inputDesignId = null!, inputLevel = null!, inputQuantity = null!;
    public Text crewDesignName = null!, abilityName = null!, collectionName = null!, collectionSkillName = null!, equipmentInfo = null!,
        txtResult = null!;
    public SceneObject collection = null!;

    private Text[] stats = [];
    private int lastId = -1, curLevel;
    private CharacterDesign? curDesign;

    public void OnCrewDesignIdEdit() => Edit(inputDesignId, int.MaxValue, "Invalid character design id. Please try again.", id =>
    {
        if (CharacterManager.Instance.GetCharacterDesignByID(id) != null) FetchCrewDesign(id);
    });

    public void OnCrewLevelEdit() =>
        Edit(inputLevel, CharacterManager.MAX_CHARACTER_LEVEL, "Invalid character level. Please try again.", level => curLevel = level);

    /// <summary>One press makes one crew member, whatever stands here.</summary>
    public void OnCrewQuantityEdit() =>
        Edit(inputQuantity, MostAtOnce, "Invalid character quantity. Please try again.", static _ => { });

    public void OnAddClicked()
    {
        if (curDesign == null) return;
        txtResult.Value = "";
        CharacterManager.Instance.DrawNewMissionCharacter(curDesign, curLevel,
            AlertController.WaitForAnswer<OvMainCharacter>(OnNewCrewCreated, "Creating new mission character..."));
    }

    protected override void Start()
    {
        List<CharacterDesign> all = CharacterManager.Instance.GetAllCharacterDesigns();
        FetchCrewDesign((all.Find(design => design.CharacterDesignId == FirstDesign) ?? all.FirstOrDefault())?.CharacterDesignId
            ?? FirstDesign);
    }

    /// <summary>A text that is no number changes nothing. One beyond the limits is set to the nearest.</summary>
    private static void Edit(TextField field, int most, string fault, Action<int> take)
    {
        if (!int.TryParse(field.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value))
        {
            AlertController.ShowAlert("Error".Translate(), fault.Translate(), isError: true);
            return;
        }
        value = Math.Clamp(value, 1, most);
        field.Value = value.ToString(CultureInfo.InvariantCulture);
        take(value);
    }

    private void FetchCrewDesign(int id)
    {
        if (id == lastId) return;
        lastId = id;
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(CharacterManager.Instance.GetCharacterDesignByID(id)),
            DownloadsAtOnce, endAction: _ => AssetDownloadComplete(id));
    }

    private void AssetDownloadComplete(int id)
    {
        // Another one may have been asked for meanwhile.
        if (IsDestroyed || id != lastId || CharacterManager.Instance.GetCharacterDesignByID(id) is not { } design) return;
        curDesign = design;
        profile.SetImageSprite(SpriteManager.Instance.GetSpriteById(design.ProfileSpriteId));
        crewDesignName.Value = design.CharacterDesignName;
        abilityIcon.SetImageSprite(
            SpriteManager.GetSpriteByKey(CharacterManager.Instance.AbilitySpriteKeyFromEnum(design.SpecialAbilityType)));
        abilityName.Value = design.SpecialAbilityType.ToNameString();
        ShowRarity(design.Rarity);
        (string Name, double First, double Last)[] values =
        [
            ("Hp", design.Hp, design.FinalHp), ("Pilot", design.Pilot, design.FinalPilot), ("Repair", design.Repair, design.FinalRepair),
            ("Weapon", design.Weapon, design.FinalWeapon), ("Science", design.Science, design.FinalScience),
            ("Engine", design.Engine, design.FinalEngine), ("Attack", design.Attack, design.FinalAttack),
            ("Fire", design.FireResistance, design.FireResistance),
        ];
        foreach ((Text row, (string name, double first, double last)) in stats.Zip(values))
            row.Value = string.Create(CultureInfo.InvariantCulture,
                $"<color=yellow>{name}</color>: {first.RoundToDigits(1)} <color=gray>=></color> <color=orange>{last.RoundToDigits(1)}</color>");
        ShowCollectionInfo(CollectionManager.Instance.GetCollectionDesignById(design.CollectionDesignId));
        ShowEquipmentInfo(design.EquipmentMask);
    }

    /// <summary>A star more for each rarity; the two highest have a badge instead.</summary>
    private void ShowRarity(Rarity rarity)
    {
        string? badge = rarity switch
        {
            Rarity.Special => "CharacterRarityLevelIcon_2",
            Rarity.Legendary => "LegendaryCharactersBadge",
            _ => null,
        };
        rarityStarLegendaryPref.Fill(crewPurchaseRarityPanel, badge == null ? [] : [badge],
            static (Image picture, string key) => picture.SetImageSprite(SpriteManager.GetSpriteByKey(key)));
        rarityStarPref.Fill(crewPurchaseRarityPanel, Enumerable.Range(0, badge == null ? (int)rarity + 1 : 0),
            static (Image _, int _) => { });
    }

    private void ShowCollectionInfo(CollectionDesign? group)
    {
        collection.Active = group != null;
        if (group == null) return;
        collectionSkillIcon.SetImageSprite(SpriteManager.Instance.GetSpriteById(group.AbilityIconSpriteId));
        collectionName.Value = group.CollectionName;
        collectionSkillName.Value = group.GetPassiveAbilityName();
    }

    private void ShowEquipmentInfo(int mask)
    {
        equipmentInfo.Object.Active = mask != 0;
        equipmentInfo.Value = string.Join(" + ", equipmentSlots.Where((_, slot) => (mask >> slot & 1) != 0));
    }

    private void OnNewCrewCreated(Outcome<OvMainCharacter> made)
    {
        OvsDebug.Log($"OnNewCrewCreated - {made.Message}");
        if (!IsDestroyed) txtResult.Value = made.Succeeded ? "Successfully !" : "Failed. Check error log !";
    }
}
