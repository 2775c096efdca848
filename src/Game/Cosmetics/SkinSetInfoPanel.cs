namespace Orvane.Game.Cosmetics;

/// <summary>A set of skins, and whether the player has it.</summary>
public sealed class SkinSetInfoPanel : Component
{
    public void InitializeSkinSetInfo(SkinSet skinSet) => Pending.Note();
}
