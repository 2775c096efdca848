namespace Orvane.Game.Gallery.Lists;

/// <summary>Made for so many things that only those in view can exist.</summary>
public sealed class LockerGrid : GridScrollPanelController<LockerThing>, IScrollPanelDataSource<LockerThing>
{
    private static readonly string[] things =
    [
        "gear/stapler", "gear/pilot-goggles", "pack/parcel", "gadget/tape-robot", "android/porter", "paper/name-tag", "armour/plate",
        "gadget/mattress", "rocket/nutcracker", "key/card", "module/medkit", "crystal/ruby", "ingot/gold", "gadget/homing-slippers",
    ];

    private readonly List<LockerThing> locker = [.. Enumerable.Range(0, 500)
        .Select(number => new LockerThing(things[number % things.Length], number + 1))];
    private Text chosenText = null!;

    public List<LockerThing> GetData(BaseScrollPanelController<LockerThing> panel) => locker;

    public override void CellClicked(LockerThing record) => chosenText.Value = $"{record.Place}: {record.Name}";

    protected override void Start()
    {
        base.Start();
        dataSource = this;
        SafeReloadData();
    }
}
