/*
 * Checks that a ship's crew live on without a picture, and that a ship on stage can pass a frame
 * without allocating. The first test drives ShipMainEntity.Live by hand, the second ticks a whole
 * game showing the gallery.
 */
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Gallery;
using Orvane.Game.Home.Entities;
using Orvane.Game.Tests.Home.Rooms;

namespace Orvane.Game.Tests.Entities;

public sealed class ShipLifeTests
{
    private const int LargeShip = 103;

    [Fact]
    public void Crew_wander_through_their_room_without_anybody_looking_and_nobody_leaves_it()
    {
        HomeShip home = new(Player.Aboard(LargeShip));
        ShipMainEntity ship = home.Entity;
        Dictionary<CharacterEntity, Vector2Double> places = ship.characterEntities.ToDictionary(member => member,
            member => member.Position);
        HashSet<CharacterEntity> walkers = [];
        // The chosen room is more than one column wide and has crew in it, so they would have
        // space to walk. That they stay put is then due to isSelected.
        RoomEntity chosen = ship.roomEntities.First(static room =>
            room is { RoomDesign.Columns: > 1, friendlyCharactersInRoom.Count: > 0 });
        chosen.isSelected = true;
        for (int second = 0; second < 60; second++)
        {
            home.Do(() =>
            {
                for (int frame = 0; frame < 30; frame++)
                {
                    // Thirty steps of 1/30 s make one second, and sixty rounds a minute. The room
                    // is checked after each step, so even a short stray outside is caught.
                    ship.Live(1 / 30f);
                    Assert.All(ship.characterEntities,
                        member => Assert.Same(member.CurrentRoom, ship.ConvertPositionToGrid(member.Position)!.RoomEntity));
                }
            });
            walkers.UnionWith(ship.characterEntities.Where(member => member.Position != places[member]));
        }
        Assert.Null(ship.Object);
        Assert.NotEmpty(walkers);
        Assert.DoesNotContain(walkers, member => member.CurrentRoom == chosen);
    }

    [Fact]
    public void Nothing_is_allocated_in_a_quiet_frame()
    {
        Bench game = Player.Aboard(LargeShip).PlayAboard();
        game.Show("ShipGalleryScene");
        Assert.NotEmpty(game.Stage.Find<ShipGallery>()!.Ship.characterEntities);
        long least = long.MaxValue;
        for (int frame = 0; frame < 60; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Game.Tick(1 / 60f);
            // The least of 60 frames is kept, so some frames may allocate as long as one gets by
            // with nothing.
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }
}
