using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using DesignTables = Orvane.LocalServer.DesignTables;

namespace Orvane.Game.Tests.Battle.Ship;

public sealed class CraftLookTests
{
    /// <summary>By then all weapons have been given their ammunition.</summary>
    private const int LoadedBy = 100;

    private static readonly Fights fights = new(DesignTables.Shipped);

    [Fact]
    public void A_craft_in_a_skin_shoots_missiles_and_not_small_crafts()
    {
        BattleFrameController fight = null!;
        CarrierRoomEntity? carrier = null;
        for (int seed = 1; carrier == null; seed++)
        {
            fight = fights.Begin(fights.Draw(seed, 9));
            fight.RunTo(LoadedBy);
            carrier = fight.attackingShipEntity!.roomEntities.OfType<CarrierRoomEntity>()
                .FirstOrDefault(static room => room is { AmmoItem: not null, CraftDesign.MissileDesign: not null });
        }
        carrier.AmmoItem!.SkinId = Lookups.Current.ListOf<Skin>()[0].SkinId;
        RoomBattleEntity target = fight.defendingShipEntity!.RoomEntitiesWithHp[0];

        CraftEntity craft = fight.AttackFromRoomWithCraft(carrier, target, carrier.CraftDesign!, 1, 1, carrier.AmmoItem, 1);

        Assert.Equal(carrier.AmmoItem.Skin, craft.skin);
        Assert.Null(fight.AttackFromCraft(craft.craftParts[0], target, carrier.CraftDesign!.MissileDesign!, 1, 1)!.missileSkin);
    }
}
