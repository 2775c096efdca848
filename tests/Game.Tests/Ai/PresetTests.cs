using Orvane.Game.Ai;
using Orvane.Headless;
using Orvane.Model.Records.Ship;

namespace Orvane.Game.Tests.Ai;

public sealed class PresetTests
{
    private const int Laser = 6, LaserBook = 3802, EnemyGunHasPower = 58;

    [Fact]
    public void A_laser_takes_the_orders_of_the_beginners_book_and_no_other_room_does()
    {
        Player player = Player.AtHome();
        OvMainRoom laser = player.Save(new OvMainRoom { RoomDesignId = Laser, ShipId = player.Get<OvShip>().ShipId });
        Bench game = player.PlayAboard();
        List<string> heard = [];
        foreach (OvMainRoom room in new[] { laser, player.All<OvMainRoom>()[0] })
        {
            game.Do(() =>
                AIManager.Instance.UseOneClickAIRequest(room.RoomId, LaserBook, null, null,
                    lines => heard.Add($"{lines.Message}{lines.Value!.Count}")));
            game.Settle();
        }
        Assert.Equal([$"{player.Get<OvMainRoom>(laser.RoomId).RoomActions.Count}", "These orders are for another room.0"], heard);
        Assert.Equal(EnemyGunHasPower, player.Get<OvMainRoom>(laser.RoomId).RoomActions[1].ConditionTypeId);
    }
}
