namespace Orvane.Game.Cosmetics;

/// <summary>Shows ammunition or a craft in a skin.</summary>
public sealed class ItemSkinSelection : SkinSelectionBase
{
    /// <summary>The key is the id of a set of skins, or 0.</summary>
    public void InitializeSkinSelection(ItemDesign itemDesign, int skinKey, Action? clickAction) => Pending.Note();
}
