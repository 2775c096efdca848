using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew;

/// <summary>Everybody who can be hired, and the player's crew.</summary>
public sealed partial class CharacterManager : DesignManager<CharacterManager>
{
    /// <summary>Hears of the pointer on a crew member who is shown.</summary>
    public delegate void CrewButtonClickDelegate(SceneObject crew, PointerMoment type, PointerEvent data);

    public const int MAX_CHARACTER_LEVEL = CrewLevels.Highest;

    /// <summary>A crew member can have this many levels for each of the ship's.</summary>
    public const int LEVELS_PER_SHIP = CrewLevels.ForShipLevel;

    /// <summary>The keys of the abilities' names, by their types.</summary>
    public static readonly string[] specialAbilityNames =
    [
        "None", "First Aid", "Healing Rain", "Rush Command", "System Hack", "Urgent Repair", "Ultra Dismantle", "Poison Gas",
        "Critical Attack", "Arson", "Teleport", "Cryo Blast", "Blaze Walk", "", "", "", "", "Phase Shift", "Stasis Shield",
        "Bloodlust", "Poison Gas", "Purification", "Kamikaze", "Gifted",
    ];

    private static readonly PerRun<bool> hasDownloaded = new();

    private readonly Dictionary<int, CharacterDesign> characterDesignDict = [];
    private readonly Dictionary<int, CharacterDesignAction> characterDesignActionDict = [];
    private readonly List<DrawDesign> drawDesignList = [];
    private SpriteDesign?[]? skillSprites;

    /// <summary>The crew came with the player's other data, so that no scene has to fetch it.</summary>
    public static bool downloaded { get => hasDownloaded.Value; set => hasDownloaded.Value = value; }

    /// <summary>The abilities' icons, by their types. Some have none.</summary>
    public SpriteDesign?[] SkillSprites =>
        skillSprites ??= [.. Enum.GetValues<SpecialAbilityType>().Select(ability => SpriteManager.GetSpriteByKey(AbilityIcon(ability)))];

    public CharacterDesign? GetCharacterDesignByID(int designID) => characterDesignDict.GetValueOrDefault(designID);
    public List<CharacterDesign> GetAllCharacterDesigns() => [.. characterDesignDict.Values];

    /// <summary>Those that the crew catalogue shows.</summary>
    public List<CharacterDesign> GetAllCharacterDesignsWithRootDesignCheck(bool excludeOtherCaptains) =>
        Pending.Noted<List<CharacterDesign>>([]);

    /// <summary>The members of a collection. Of the captains only the player's own is one.</summary>
    public List<CharacterDesign> ListCharacterDesignsInCollection(int collectionDesignId) => Pending.Noted<List<CharacterDesign>>([]);

    public CharacterDesign? GetRandomCharacterDesign() =>
        characterDesignDict.Count == 0 ? null : characterDesignDict.Values.ElementAt(Random.Shared.Next(characterDesignDict.Count));

    /// <summary>The orders that come with a design.</summary>
    public List<CharacterDesignAction> GetCharacterDesignActionsByCharacterDesignId(int characterDesignId) =>
        [.. characterDesignActionDict.Values.Where(action => action.CharacterDesignId == characterDesignId)
            .OrderBy(action => action.CharacterDesignActionIndex)];

    public List<DrawDesign> GetAllDrawDesigns() => [.. drawDesignList];

    /// <summary>The player's ship has fewer crew members of that very design than the maximum.</summary>
    public bool CanPurchaseCharacter(int characterDesignId, int maxQuantity) => Pending.Noted(false);

    /// <summary>The experience with which a crew member reaches a level.</summary>
    public int GetXPRequired(int level, Rarity rarity) => CrewLevels.ExperienceFor(level, rarity);

    public string AbilitySpriteKeyFromEnum(SpecialAbilityType specialAbilityType) => AbilityIcon(specialAbilityType) ?? "blankPixel";

    /// <summary>Sees to it that the pictures and sounds of a design are here. The action runs whatever comes of it.</summary>
    public void FetchCharacterImageAsset(int characterDesignId, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    public void LoadCharacterDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadCharacterDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void LoadCharacterDesignActions(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadCharacterDesignActions(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void LoadDrawDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadDrawDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();

    private static string? AbilityIcon(SpecialAbilityType ability) => ability switch
    {
        SpecialAbilityType.HealSelfHp => "Skill_Icon_FirstAid",
        SpecialAbilityType.HealSameRoomCharacters => "Skill_Icon_HealingRain",
        SpecialAbilityType.AddReload => "Skill_Icon_CaptainCommand",
        SpecialAbilityType.DeductReload => "Skill_Icon_CriticalHack",
        SpecialAbilityType.HealRoomHp => "Skill_Icon_UrgentRepair",
        SpecialAbilityType.DamageToRoom => "Skill_Icon_Disassemble",
        SpecialAbilityType.DamageToSameRoomCharacters or SpecialAbilityType.PoisonRoom => "Skill_Icon_PoisonGas",
        SpecialAbilityType.DamageToCurrentEnemy => "Skill_Icon_AimmingWeakness",
        SpecialAbilityType.SetFire => "Skill_Icon_SetFireLighter",
        SpecialAbilityType.Freeze => "Skill_Icon_ice",
        SpecialAbilityType.FireWalk => "Skill_Icon_fire",
        SpecialAbilityType.Invulnerability => "Skill_Icon_Invulnerability",
        SpecialAbilityType.ProtectRoom => "Skill_Icon_ProtectRoom",
        SpecialAbilityType.Bloodlust => "Skill_Icon_Bloodlust",
        _ => null,
    };
}
