namespace Orvane.Game.Tests.Regional.League;

public sealed class LeagueRecordTests
{
    [Fact]
    public void Ships_of_the_league_are_read_with_the_one_in_use()
    {
        LeagueShipList ships = OvObject.Deserialize<LeagueShipList>("""
            <ShipService><UseSaveIndex curSaveIndex="2"/><DefendSaveIndex defendSaveIndex="3"/><LayoutShips>
              <LayoutShip SpriteId="7" AttackCount="4" SaveIndex="2" UpdateDate="2026-01-05T06:07:08"/>
              <LayoutShip SaveIndex="3" UpdateDate=""/>
            </LayoutShips></ShipService>
            """)!;

        Assert.Equal((2, 3), (ships.UseSaveIndex?.CurSaveIndex, ships.DefendLayoutSaveIndex?.CurDefendSaveIndex));
        Assert.Equal([(2, new DateTime(2026, 1, 5, 6, 7, 8)), (3, GameDate.Origin)],
            ships.Ships.Select(ship => (ship.SaveIndex, ship.updateDate)));
    }

    [Fact]
    public void A_days_supplies_bring_crew_rooms_and_items()
    {
        DailySuppliesSetting day = OvObject.Deserialize<DailySuppliesSetting>("""
            <DailySuppliesSetting>
              <DailySuppliesSettingId>12</DailySuppliesSettingId><ReissueCurrencyItemAmount>30</ReissueCurrencyItemAmount>
              <StartTime>2026-01-05T00:00:00</StartTime><EndTime>2026-01-06T00:00:00</EndTime><State>3</State>
              <Characters><Character CharacterId="5"/></Characters><Rooms><Room RoomId="6"/></Rooms>
              <Items><Item ItemId="7" Quantity="2"/></Items>
            </DailySuppliesSetting>
            """)!;

        Assert.Equal(("12", 30, new DateTime(2026, 1, 6), 3),
            (day.DailySuppliesSettingId, day.ReissueCurrencyItemAmount, day.EndTimeDate, day.State));
        Assert.Equal((5, 6, 7), (day.TheCharacters.Single().CharacterId, day.TheRooms.Single().RoomId, day.TheItems.Single().ItemId));
    }
}
