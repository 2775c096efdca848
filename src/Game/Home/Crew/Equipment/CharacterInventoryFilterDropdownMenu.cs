namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>The values by which equipment can be chosen; the first one chooses nothing.</summary>
public sealed class CharacterInventoryFilterDropdownMenu : DropdownMenu
{
    public int NumberOfFilterCells() => EnhancementTypes.Stats.Length + 1;
    public string TitleAtIndex(int index) => NameOf((EnhancementType)index);
    public SpriteDesign? SpriteAtIndex(int index) => ((EnhancementType)index).ToSpriteDesign();

    public static string NameOf(EnhancementType type) =>
        type == EnhancementType.None ? "None".Translate().ToUpperInvariant() : type.ToShortString();

    protected override void Awake()
    {
        numberOfCellsDelegate += NumberOfFilterCells;
        titleAtIndexDelegate += TitleAtIndex;
        spriteAtIndexDelegate += SpriteAtIndex;
        base.Awake();
    }
}
