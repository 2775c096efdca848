/*
 * Puts skins on a room through the skin manager and checks that ownership decides: a set is
 * refused until it is bought, and another set stays refused. The answers are collected in order
 * and compared at once.
 */
using Orvane.Game.Cosmetics;

namespace Orvane.Game.Tests.Cosmetics;

public sealed class SkinTests
{
    [Fact]
    public void Rooms_wear_what_their_player_owns()
    {
        Player player = Player.AtHome(shipLevel: 5);
        player.Change<OvUser>(static user => user.Credits = 10_000);
        Bench game = player.Play();
        List<string> heard = [];
        // Takes a room whose design number is 6 or from 600 to 699, as the division drops the last
        // two digits.
        OvMainRoom laser = player.All<OvMainRoom>().First(room => room.RoomDesignId / 100 == 6 || room.RoomDesignId == 6);
        void Wear(int set, int skin) =>
            Do(() => SkinManager.Instance.SetSkin(SkinType.RoomSkin, laser.RoomId, set, skin, ended => heard.Add(ended.Message)));
        Wear(6, 601);
        Do(() => SkinManager.Instance.PurchaseSkin(6, ended => heard.Add(ended.Message)));
        Wear(6, 601);
        Wear(1, 101);
        Assert.Equal(["You don't own this.", "", "", "You don't own this."], heard);
        Assert.Equal(601, player.Get<OvMainRoom>(laser.RoomId).CurrentSkinId);
        game.Do(() => Assert.Contains(SkinManager.Instance.GetUserSkinsByUserId(player.Id), static skin => skin.SkinSetId == 6));
        game.Skip(TimeSpan.FromHours(1));
        // Zero for set and skin takes the skin off again.
        Wear(0, 0);
        Assert.Equal(0, player.Get<OvMainRoom>(laser.RoomId).CurrentSkinId);

        // Settles after each action, so one answer has arrived before the next request is made.
        void Do(Action action)
        {
            game.Do(action);
            game.Settle();
        }
    }
}
