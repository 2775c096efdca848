namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>A piece of gear in a list, with its place there. Whoever makes it fills it.</summary>
public sealed class CharacterMenuEquipSelectionItem : Component
{
    public Image icon = null!;
    public Text text = null!;
    public OvItem? item;
    public int index;
}
