/*
 * Lists duties under the deck they belong to and removes one when its row is clicked. The list is
 * its own data source: the base class asks it for records, sections and titles.
 */
namespace Orvane.Game.Gallery.Lists;

/// <summary>Rows in sections. A click gets one done, until nothing is left.</summary>
public sealed class DutyList : SectionScrollPanelController<Duty>, IScrollPanelDataSource<Duty>
{
    private static readonly string[] decks = ["Bridge", "Engine room", "Galley"];

    private readonly List<Duty> duties =
    [
        new("Look busy", 0), new("Tighten what is loose", 1), new("Count the spoons", 2), new("Answer the letters", 0),
        new("Loosen what is tight", 1), new("Count the guests", 2), new("Compare", 2),
    ];

    public List<Duty> GetData(BaseScrollPanelController<Duty> panel) => duties;

    public override int NumberOfSections() => decks.Length;
    public override string HeaderTitleAtSectionIndex(int index) => decks[index];
    /// <summary>
    /// The deck number serves as the index of its section, so it must stay within the decks array,
    /// 0 to 2 here.
    /// </summary>
    public override int SectionIndexForModel(Duty model) => model.Deck;

    public override void CellClicked(Duty record)
    {
        // Records compare by value, so of two duties with the same name and deck the first would
        // go.
        duties.Remove(record);
        SafeReloadData();
    }

    protected override void Start()
    {
        base.Start();
        // Set before the first load, which needs a source to read from.
        dataSource = this;
        SafeReloadData();
    }
}
