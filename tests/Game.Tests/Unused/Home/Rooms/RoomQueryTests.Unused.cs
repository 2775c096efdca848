using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Tests.Home.Rooms;

public sealed partial class RoomQueryTests
{
    [Fact]
    public void A_line_is_bought_up_to_a_number_and_goes_on_while_a_branch_does() => game.Do(() =>
    {
        RoomManager manager = RoomManager.Instance;
        for (int id = 1; id <= 4; id++) My.Ship.OvMainRooms.Add(new() { RoomId = id, RoomDesignId = 12 });
        Assert.Equal((false, true), (manager.CanPurchaseRoom(Laser, 4), manager.CanPurchaseRoom(Laser, 5)));
        Assert.False(manager.IsRoomDesignMaxLevel(manager.GetRoomDesignById(13)!));
    });

    [Fact]
    public void Rooms_of_a_kind_are_as_far_as_the_last_of_them() => game.Do(() =>
    {
        RoomManager manager = RoomManager.Instance;
        Assert.Equal(0, manager.GetCurrentMaximumLevelOfRoomWith((int)RoomType.Laser, manufactureType: 0));
        foreach (int design in (int[])[12, 25, 11, 13]) My.Ship.OvMainRooms.Add(new() { RoomId = design, RoomDesignId = design });
        Assert.Equal(2, manager.GetCurrentMaximumLevelOfRoomWith((int)RoomType.Laser, manufactureType: 0));
    });
}
