namespace Orvane.Game.Home.Crew.Collections;

public static partial class CollectionDesignExtension
{
    extension(CollectionDesign collection)
    {
        /// <summary>The key of a picture; empty for most.</summary>
        public string GetIconName() =>
            skills.TryGetValue(collection.EnhancementType, out (string Icon, string Name) skill) ? skill.Icon : "";
    }
}
