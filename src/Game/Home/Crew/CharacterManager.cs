using Orvane.Game.Entities.Crew;
using Orvane.Game.Startup.Files;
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

    private readonly DesignTable<CharacterDesign> designs;
    private readonly DesignTable<CharacterDesignAction> designActions;
    private readonly DesignTable<DrawDesign> draws;
    private SpriteDesign?[]? skillSprites;

    public CharacterManager()
    {
        designs = Table("CharacterDesigns", CharacterDesignContainer.LoadFromText, all => all.CharacterDesignContainer,
            design => design.CharacterDesignId);
        designActions = Table("CharacterDesignActions", CharacterDesignActionContainer.LoadFromText,
            all => all.CharacterDesignActionContainer, action => action.CharacterDesignActionId);
        draws = Table("DrawDesigns", DrawDesignContainer.LoadFromText, all => all.DrawDesignContainer, draw => draw.DrawDesignId);
        draws.Changed = () => draws.Rows.Sort(static (one, other) => one.OrderIndex.CompareTo(other.OrderIndex));
    }

    /// <summary>The abilities' icons, by their types. Some have none.</summary>
    public SpriteDesign?[] SkillSprites =>
        skillSprites ??= [.. Enum.GetValues<SpecialAbilityType>().Select(static ability =>
            SpriteManager.GetSpriteByKey(AbilityIcons.KeyOf(ability)))];

    public CharacterDesign? GetCharacterDesignByID(int designID) => designs.Find(designID);
    public List<CharacterDesign> GetAllCharacterDesigns() => [.. designs.Rows];

    /// <summary>The designs that the crew catalog shows: a line by its first step, or by those steps that have served aboard.</summary>
    public List<CharacterDesign> GetAllCharacterDesignsWithRootDesignCheck(bool excludeOtherCaptains) => Shown(designs.Rows,
        design => excludeOtherCaptains && design.IsCaptain ? design.CharacterDesignId == CaptainDesignId : null,
        (member, design) => member.CharacterDesign?.RootCharacterDesignId == design.RootCharacterDesignId);

    /// <summary>The members of a collection. Of the captains only the player's own is one.</summary>
    public List<CharacterDesign> ListCharacterDesignsInCollection(int collectionDesignId) =>
        Shown(designs.Rows.Where(design => design.CollectionDesignId == collectionDesignId),
            design => design.IsCaptain ? design.CharacterDesignId == CaptainDesignId : null,
            (member, design) => member.CharacterDesignId == design.CharacterDesignId);

    public CharacterDesign? GetRandomCharacterDesign() =>
        designs.Rows.Count == 0 ? null : designs.Rows[Random.Shared.Next(designs.Rows.Count)];

    /// <summary>The orders that come with a design.</summary>
    public IReadOnlyList<CharacterDesignAction> GetAllCharacterDesignActions() => designActions.Rows;

    public List<DrawDesign> GetAllDrawDesigns() => [.. draws.Rows];

    public string AbilitySpriteKeyFromEnum(SpecialAbilityType specialAbilityType) => AbilityIcons.SignOf(specialAbilityType);

    /// <summary>Sees to it that the pictures and sounds of a design are here. The action runs whatever comes of it.</summary>
    public void FetchCharacterImageAsset(int characterDesignId, Action? callback)
    {
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(GetCharacterDesignByID(characterDesignId)),
            endAction: _ => callback?.Invoke(), showBlackOverlay: true);
    }

    /// <summary>The files that a design is drawn and heard with.</summary>
    public HashSet<int> GetRequiredFileIDStackForCharacterDesign(CharacterDesign design,
        bool characterSpritesOnly, bool includeActionSprites)
    {
        IEnumerable<int> sprites = design.CharacterParts.SelectMany(part =>
            includeActionSprites ? [part.ActionSpriteId, part.StandardSpriteId] : new[] { part.StandardSpriteId });
        if (!characterSpritesOnly) sprites = sprites.Append(design.ProfileSpriteId);
        HashSet<int> files = [.. sprites.Select(SpriteManager.Instance.GetSpriteById).OfType<SpriteDesign>()
            .Where(static sprite => !sprite.IsDrawn).Select(static sprite => sprite.ImageFileId)];
        if (!characterSpritesOnly) files.UnionWith([design.TapSoundFileId, design.ActionSoundFileId]);
        return files;
    }

    public void DownloadCharacterDesigns(Action<Outcome>? del) => designs.Download(del);

    private static int? CaptainDesignId =>
        My.ShipIfAny?.Characters.FirstOrDefault(member => member.IsCaptain)?.CharacterDesignId;

    /// <summary>The first design of each line or, in its place, the later ones that count as met.</summary>
    /// <param name="decide">What is known about a design before its line is looked at.</param>
    private static List<CharacterDesign> Shown(IEnumerable<CharacterDesign> designs, Func<CharacterDesign, bool?> decide,
        Func<OvCharacter, CharacterDesign, bool> isMet)
    {
        OvCharacter[] crew = My.ShipIfAny?.Characters ?? [];
        List<CharacterDesign> shown = [];
        foreach (CharacterDesign design in designs)
        {
            bool isRoot = design.CharacterDesignId == design.RootCharacterDesignId;
            if (!(decide(design) ?? (isRoot || Array.Exists(crew, member => isMet(member, design))))) continue;
            if (!isRoot) shown.RemoveAll(root => root.CharacterDesignId == design.RootCharacterDesignId);
            shown.Add(design);
        }
        return shown;
    }
}
