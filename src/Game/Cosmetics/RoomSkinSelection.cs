namespace Orvane.Game.Cosmetics;

/// <summary>Shows a room in a skin.</summary>
public sealed class RoomSkinSelection : SkinSelectionBase
{
    public void InitializeSkinSelection(RoomDesign roomDesign, Skin? skin, Action? clickAction) => Pending.Note();
}
