/*
 * Fills a list and a grid with fixed samples, so that the building pieces can be seen without game
 * data. Awake hands the arrays to the two scroll lists, whose rows are drawn by KitRow and
 * KitCell.
 */
namespace Orvane.Game.Gallery;

/// <summary>Shows the pieces that panels are made of, for those who write one.</summary>
public sealed class KitGallery : TabbedMenuPanel
{
    /// <summary>
    /// Health falls by 0.15 from row to row, from 1 to 0.25, so that the bars show different
    /// lengths.
    /// </summary>
    private static readonly KitMember[] crew =
    [
        new("una-wick", "Una Wick", "Engineer, on time or near it", 12, 300, 1),
        new("ilu-ven", "Ilu-Ven", "Gunner, candid to a fault", 15, 450, 0.85f),
        new("grutt-the-neat", "Grutt the Neat", "Cook, good manners", 18, 600, 0.7f),
        new("kettle-nine", "Kettle Nine", "Boils, mostly water", 21, 750, 0.55f),
        new("joss-tinker", "Joss Tinker", "Pilot, knows a shortcut", 24, 900, 0.4f),
        new("professor-ibble", "Professor Ibble", "Asks the star questions", 27, 1050, 0.25f),
    ];

    /// <summary>
    /// What is left out falls back to the record's defaults: the wrench is common and has no
    /// amount.
    /// </summary>
    private static readonly KitThing[] things =
    [
        new("weapon/wrench"), new("pack/parcel", "common", "4"), new("pack/heavy-parcel", "hero"), new("unknown", "epic"),
        new("gear/stapler", "unique", "9"), new("gadget/mattress", "special"), new("key/card"), new("crystal/ruby", "hero"),
        new("ingot/gold", "elite", "12"),
    ];

    private ScrollList crewList = null!, thingGrid = null!;

    protected override void Awake()
    {
        // The base class sets itself up before the lists are filled.
        base.Awake();
        crewList.Show(crew);
        thingGrid.Show(things);
        // Chosen after Show, and taken from the same array, so the parcel is a record that the
        // grid holds.
        thingGrid.Chosen = things[1];
    }
}
