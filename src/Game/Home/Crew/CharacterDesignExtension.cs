namespace Orvane.Game.Home.Crew;

public static class CharacterDesignExtension
{
    extension(CharacterDesign design)
    {
        /// <summary>What the special ability does; without a member's stats, as it is at level 1.</summary>
        public string GetAbilityDescriptionString(bool adventure, OvCharacter.CharacterStats? stats = null) =>
            AbilityTexts.Of(design.SpecialAbilityType, adventure, stats?.TrueABL ?? design.SpecialAbilityArgument);

        /// <summary>For cards. Some abilities show nothing above the head of who uses them, but have a picture all the same.</summary>
        public SpriteDesign? AbilityPicture => CharacterManager.Instance.SkillSprites[(int)design.SpecialAbilityType]
            ?? SpriteManager.GetSpriteByKey($"Ability_{design.SpecialAbilityType}");

        public SpriteDesign? GetSuperPowerSprite() =>
            SpriteManager.GetSpriteByKey(CharacterManager.Instance.AbilitySpriteKeyFromEnum(design.SpecialAbilityType));
    }
}
