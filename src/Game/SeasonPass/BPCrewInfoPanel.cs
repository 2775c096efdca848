/*
 * Shows the card of one character. Take must be called before ShowMenu, which writes the name and
 * description at once and hands the character's files to Fetch, with UpdateCrewInfoPanel as the
 * step that follows. That method draws the figure, pictures, ability and stats, working from a
 * beginner made of the same design.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.SeasonPass;

/// <summary>The card of somebody whom the season may bring: who they are, and what they can do now and at their best.</summary>
public sealed class BPCrewInfoPanel : BPInfoPanel, IAbout<CharacterDesign>
{
    /// <summary>What grows with the level.</summary>
    private static readonly CrewStat[] growing =
    [
        CrewStat.Hp, CrewStat.Attack, CrewStat.Repair, CrewStat.Ability, CrewStat.Pilot, CrewStat.Engine, CrewStat.Science, CrewStat.Weapon,
    ];

    public SceneObject rarityIconsPanel = null!, crewDisplayPanel = null!, crewStatsPanel = null!;
    public Image profileFrame = null!, spritePanel = null!, profileImage = null!, abilityIcon = null!;
    public Text descriptionText = null!, abilityText = null!;
    public Template crewStatsTemplate = null!, characterBadgeTemplate = null!;

    /// <summary>
    /// Null until Take sets it, and ShowMenu reads it without a check.
    /// </summary>
    private CharacterDesign characterDesign = null!;

    public void Take(CharacterDesign subject) => characterDesign = subject;

    /// <summary>A picture that can't be fetched keeps nobody from reading the rest.</summary>
    public override void ShowMenu()
    {
        ShowName(characterDesign.CharacterDesignName, characterDesign.Rarity);
        descriptionText.Value = characterDesign.CharacterDesignDescription;
        // Name and description are already written by now, so they don't depend on the files; all
        // that needs pictures is left to the callback.
        this.Fetch(AssetDownloadHelper.FilesOf(characterDesign), UpdateCrewInfoPanel);
        base.ShowMenu();
    }

    public void CharacterAbilityInfoButtonClicked() => CrewCards.ExplainAbility(characterDesign, null, isLocked: false);

    protected internal override void TakeSample() => Take(CharacterManager.Instance.GetCharacterDesignByID(148)!);

    private void UpdateCrewInfoPanel()
    {
        // One beginner serves both the figure and the stats, so the picture and the numbers
        // describe the same character.
        OvCharacter beginner = CrewCards.Beginner(characterDesign);
        CrewCards.CreateFigure(crewDisplayPanel, beginner);
        CrewCards.ShowRarity(rarityIconsPanel, characterBadgeTemplate, characterDesign.Rarity);
        profileFrame.Color = spritePanel.Color = characterDesign.Rarity.RarityColor();
        // Without a profile sprite the coloured panel behind it is hidden too.
        spritePanel.Object.Active = characterDesign.ProfileSprite != null;
        profileImage.SetPicture(characterDesign.ProfileSprite);
        abilityText.Value = characterDesign.SpecialAbilityType.ToNameString();
        abilityIcon.SetPicture(characterDesign.AbilityPicture);
        // Each pair is an icon's key and its text, in the order shown. A growing stat reads as its
        // value now, a slash, and its value at MAX_CHARACTER_LEVEL; it needs both a Lesson and an
        // AtLevel, or building the lines throws. Speed is walking then running without decimals,
        // so 1 and 3 give "1-3". Resistance and stamina have only the present value.
        IEnumerable<(string, string)> lines =
        [
            .. growing.Select(stat =>
                (stat.Lesson!.Icon, stat.Describe(beginner)
                    + "/" + stat.Write(stat.AtLevel!(beginner, CharacterManager.MAX_CHARACTER_LEVEL)))),
            ("RunSpeed_Icon", $"{characterDesign.WalkingSpeed:0}-{characterDesign.RunSpeed:0}"),
            ("Training_RST_icon", CrewStat.Resist.Describe(beginner)),
            (CrewStat.Stamina.Lesson!.Icon, $"{CrewStat.Stamina.Now(beginner):0}"),
        ];
        // One bar is filled per pair, so a new stat needs only another entry above.
        crewStatsTemplate.Fill(crewStatsPanel, lines, static (BPInfoCrewStats bar, (string Icon, string Text) line) =>
        {
            bar.icon.SetPicture(SpriteManager.GetSpriteByKey(line.Icon));
            bar.text.Value = line.Text;
        });
    }
}
