namespace Orvane.Game.Cosmetics;

/// <summary>A set of skins among the player's collections.</summary>
public sealed class CollectionSkin : Component
{
    public bool isUnlocked { get; private set; }

    public void Initialize(SkinSet skinSet, bool unlocked)
    {
        Pending.Note();
        isUnlocked = unlocked;
    }
}
