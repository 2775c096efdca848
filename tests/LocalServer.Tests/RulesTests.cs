using Orvane.Headless;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.ServerTests;

/// <summary>Two players in one answer, as in a battle: what each ship holds and makes follows from its own owner's research.</summary>
public sealed class RulesTests
{
    private const int Locker = 12, RocketRack = 7, SecondRocket = 2012;

    [Fact]
    public async Task A_ship_is_the_same_whoever_asks()
    {
        int scholarId = Player.AtHome(shipLevel: 3).Id;
        int novice = Player.AtHome(shipLevel: 3).Id;
        await TestServer.Instance.Do(world =>
        {
            LocalServer.Player scholar = world.Player(scholarId);
            LocalServer.Player other = world.Player(novice);
            foreach (LocalServer.Player player in new[] { scholar, other })
            {
                int ship = player.Get<OvShip>().ShipId;
                foreach (int design in new[] { Locker, RocketRack })
                    player.Save(new OvMainRoom { RoomDesignId = design, ShipId = ship, ServerRoomStatus = RoomStatus.Normal });
                player.Save(new OvMainItem { ItemDesignId = SecondRocket, ShipId = ship });
            }
            foreach (ResearchDesign design in world.Tables.All<ResearchDesign>())
                if (design.ResearchDesignType == ResearchDesignType.StorageIncrease || design.ResearchDesignId == 20)
                    scholar.Save(new OvResearch { ResearchDesignId = design.ResearchDesignId, ResearchState = ResearchState.Completed });

            foreach (LocalServer.Player asker in new[] { scholar, other })
            {
                using LocalServer.Player.Scope rules = asker.Rules();
                Assert.True(scholar.Ship.ItemCapacity > other.Ship.ItemCapacity);
                Assert.Equal((true, false), (Makes(scholar), Makes(other)));
                Assert.Equal((true, false), (scholar.Meets("research:20"), other.Meets("research:20")));
                other.Receive(new(CurrencyType.Gas, 1), Rest.Lost);
                Assert.Same(asker.Ship, Model.Shared.Wire.Lookups.Current.PlayerShip);
            }
            return true;
        });

        static bool Makes(LocalServer.Player player) => player.Ship.OvMainRooms.Last(room => room.RoomDesignId == RocketRack)
            .ValidManufactureItems.Exists(item => item.ItemDesignId == SecondRocket);
    }
}
