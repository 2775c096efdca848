using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests;

/// <summary>Designs, records and a clock, as a test puts them in.</summary>
internal sealed class TestWorld : Lookups
{
    private readonly Dictionary<(Type Type, int Id), OvObject> records = [];

    public TestWorld() => Current = this;

    public DateTime Now { get; set; } = new(2030, 1, 1);
    public OvUser? User { get; set; }
    public OvMainShip? Ship { get; set; }
    public OvBattle? Battle { get; set; }
    public Setting? Settings { get; set; }
    public bool AtStarbase { get; set; }

    public override DateTime CurrentTime => Now;
    public override OvUser? CurrentUser => User;
    public override OvMainShip? PlayerShip => Ship;
    public override OvBattle? CurrentBattle => Battle;
    public override Setting? Setting => Settings;
    public override bool IsAtStarbase => AtStarbase;

    public TestWorld With<T>(int id, T record) where T : OvObject
    {
        records.Add((typeof(T), id), record);
        return this;
    }

    /// <summary>
    /// The player's ship, with empty stacks of gas and minerals: without
    /// them a game hasn't loaded it yet, and no requirement is met.
    /// </summary>
    public OvMainShip Board(int shipLevel)
    {
        With(1, new ShipDesign { ShipLevel = shipLevel }).With(2, new ItemDesign { ItemType = ItemType.Gas })
            .With(3, new ItemDesign { ItemType = ItemType.Mineral });
        return Ship = new()
            { ShipDesignId = 1, OvMainItems = { new() { ItemId = 2, ItemDesignId = 2 }, new() { ItemId = 3, ItemDesignId = 3 } } };
    }

    public override T? Find<T>(int id) where T : class => (T?)records.GetValueOrDefault((typeof(T), id));
    public override IReadOnlyList<T> ListOf<T>() => [.. records.Values.OfType<T>()];
}
