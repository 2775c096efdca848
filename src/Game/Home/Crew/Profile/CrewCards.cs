using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Regional.Novice.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>How menus show somebody: standing still, with a badge for each rarity and a word for each role.</summary>
internal static class CrewCards
{
    private const float HeldAngle = -30;
    private const int RoleFont = 10;

    /// <summary>Somebody of a design on their first day.</summary>
    public static OvCharacter Beginner(CharacterDesign design)
    {
        OvCharacter beginner = new(design) { Level = 1, CharacterName = design.CharacterDesignName };
        beginner.InitializeCharacter();
        return beginner;
    }

    /// <summary>Shows a member in place of whoever stood there before.</summary>
    public static CharacterUIEntity CreateFigure(SceneObject place, OvCharacter member, bool isTouched = false)
    {
        SharedManager.Instance.DestroyAllChildObjects(place);
        CharacterUIEntity shown = CharacterManager.Instance.CreateNonStandardCrew(place, member);
        shown.SwitchFacing(false);
        CrewFigure figure = shown.Figure!;
        figure.Box.Scale = Vector2.One;
        figure.Box.Position = default;
        figure.StopAllPartAnimations();
        figure.DestroySuperPowerIcon();
        figure.SetBorderState(false);
        figure.barContainer!.Active = false;
        figure.SetControlState(isTouched);
        foreach (CharacterPartObject part in figure.parts)
            part.ShowStandardSprite(part.OvCharacterPart?.CharacterPartType == CharacterPartType.Body ? HeldAngle : 0);
        // A weapon that isn't in the hand would cover its bearer.
        figure.Follow(() => shown.weaponDesign, weapon =>
        {
            if (weapon != null) shown.WieldWeapon(resetAction: false);
            else if (shown.weaponShown) shown.HideWeapon();
        });
        return shown;
    }

    /// <summary>The two highest rarities have a badge of their own.</summary>
    public static List<Image> ShowRarity(SceneObject row, Template badge, Rarity rarity)
    {
        (string picture, int count) = rarity switch
        {
            Rarity.Special => ("CharacterRarityLevelIcon_2", 1),
            Rarity.Legendary => ("LegendaryCharactersBadge", 1),
            _ => ("CharacterRarityLevelIcon", (int)rarity + 1),
        };
        return badge.Fill(row, Enumerable.Repeat(SpriteManager.GetSpriteByKey(picture), count),
            static (Image shown, SpriteDesign? sprite) => shown.SetImageSprite(sprite));
    }

    public static void ShowRoles(SceneObject row, Template chip, int tagFlags)
    {
        row.Active = tagFlags != 0;
        chip.Fill(row, Enumerable.Range(1, RoleTags.Count).Where(tag => (tagFlags >> (tag - 1) & 1) != 0),
            static (ChinaCharacterTagItem item, int tag) =>
            {
                item.SetData(tag, isSelect: false);
                item.SetTagTextColor(ColorHelper.Yellow);
                item.SetTagTextFontSize(RoleFont);
            });
    }

    /// <summary>How far it is to the next level.</summary>
    public static void ShowExperience(Text text, Image bar, OvCharacter member)
    {
        text.Value = $"{member.Xp.ToAmountString()}/{member.MaxXP.ToAmountString()}";
        bar.FillAmount = member.LevelShare;
    }

    /// <summary>The collection that the member belongs to, if any. Not all have a banner.</summary>
    public static void ShowCollection(SceneObject panel, Image banner, Image icon, Text text, CollectionDesign? collection)
    {
        panel.Active = collection != null;
        banner.Object.Active = collection?.BannerSprite != null;
        if (collection == null) return;
        text.Value = $"{"Collection".Translate()}: {collection.CollectionName}";
        icon.SetPicture(collection.IconSprite);
        banner.SetPicture(collection.BannerSprite);
    }

    /// <summary>How much the member has learned of what they can, and how much of that they owe to copies.</summary>
    public static void ShowTraining(Text text, Image bar, OvCharacter member, bool tellsBonus = true)
    {
        if (member.TotalTrainingCapacity <= 0) return;
        text.Value = $"{member.TrainingUsed}/{member.CharacterDesign!.TrainingCapacity}"
            + (tellsBonus && member.BonusTrainingCapacity >= 1 ? $"(<color=lime>+{member.BonusTrainingCapacity}</color>)" : "");
        bar.FillAmount = Ratio.Of(member.TrainingUsed, member.TotalTrainingCapacity);
    }

    /// <summary>What the special ability does. The note tells from which level on.</summary>
    public static void ExplainAbility(CharacterDesign design, OvCharacter? member, bool isLocked, bool adventure = false)
    {
        if (design.SpecialAbilityType == SpecialAbilityType.None)
        {
            AlertController.ShowAlert("Ability".Translate(), "This crew has no special abilities.".Translate());
            return;
        }
        // No line ends after the bracket.
        string level = $"\u00A0{"Unlocked at crew Lv.10".Translate()}";
        string note = isLocked ? $" ({(adventure ? level : $"<color=red>{level}</color>")}\u00A0)" : "";
        AlertController.ShowAlert(new(design.SpecialAbilityType.ToNameString(),
            design.GetAbilityDescriptionString(adventure, member?.currentStats) + note, Sprite: design.GetSuperPowerSprite()));
    }

    public static void ShowCollection(CollectionDesign? collection, bool includeUnlockedCount)
    {
        if (collection != null) CollectionDetailPanel.Open(new ShownCollection(collection, includeUnlockedCount));
    }
}
