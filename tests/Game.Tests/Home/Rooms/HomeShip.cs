using Orvane.Game.Gallery;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Rooms;

/// <summary>
/// A player's ship as the home scene holds it, beside what the server has of it. Only where it is shown does time pass aboard.
/// </summary>
internal sealed class HomeShip
{
    private readonly Bench bench;

    public HomeShip(Player player, bool isShown = false)
    {
        Player = player;
        bench = player.PlayAboard();
        if (isShown)
        {
            bench.Show("ShipGalleryScene");
            Entity = bench.Stage.Find<ShipGallery>()!.Ship;
            return;
        }
        Entity = Do(() =>
        {
            ShipMainEntity entity = new() { OvShip = My.Ship };
            entity.CreateGridsNew(null, flip: false, createGridObjects: false);
            RoomManager.Instance.CreateRendererRooms(isBattle: false, entity, null, null, createSmoke: false, isMainSceneEntity: true);
            entity.InitializeShip();
            entity.InitializeCrew(null, null);
            return entity;
        });
    }

    /// <summary>That of somebody who is at home.</summary>
    public HomeShip(HomeVisit visit)
    {
        Player = visit.Player;
        bench = visit.Game;
        Entity = visit.Home.playerShipEntity!;
    }

    public Player Player { get; }
    public ShipMainEntity Entity { get; }

    /// <summary>What the server said to each request.</summary>
    public List<string?> Heard { get; } = [];

    public OvMainShip Record => Entity.OvMainShip!;

    /// <summary>As many minerals as the test needs, whatever the stores can take.</summary>
    public static void Give(Player player, int minerals) => Give(player, 3, minerals);

    public static void GiveGas(Player player, int gas) => Give(player, 2, gas);

    private static void Give(Player player, int item, int quantity)
    {
        OvMainItem stack = player.All<OvMainItem>().Find(held => held.ItemDesignId == item)!;
        stack.Quantity = quantity;
        player.Save(stack);
    }

    public T Do<T>(Func<T> action)
    {
        T result = bench.Ask(action);
        bench.Settle();
        return result;
    }

    public void Do(Action action) => Do(() =>
    {
        action();
        return true;
    });

    public void Hear(Outcome outcome) => Heard.Add(outcome.Error?.Message);

    /// <summary>Time passes at once, and those aboard get a moment to notice.</summary>
    public void Wait(TimeSpan time)
    {
        bench.Skip(time);
        bench.Run(1);
    }

    public RoomMainEntity Room(RoomType type) =>
        (RoomMainEntity)Entity.roomEntities.First(room => room.Room!.RoomType == type && room.Room.RoomStatus != RoomStatus.Inventory);

    /// <summary>The same room on the server.</summary>
    public OvMainRoom Stored(RoomMainEntity room) => Player.Get<OvMainRoom>(room.Id);

    /// <summary>For minerals, gas and items, as the server counts them.</summary>
    public (int, int, int) StoredCapacities =>
        Player.See(owner => (owner.Ship.MineralCapacity, owner.Ship.GasCapacity, owner.Ship.ItemCapacity));

    public int StoredMinerals => Player.All<OvMainItem>().Find(item => item.ItemDesignId == 3)!.Quantity;
    public int StoredGas => Player.All<OvMainItem>().Find(item => item.ItemDesignId == 2)!.Quantity;
}
