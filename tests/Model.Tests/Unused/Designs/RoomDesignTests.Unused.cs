/*
 * Puts sprites for two rooms into a test world and checks which of them a destroyed room shows,
 * and in what order.
 */
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Designs;

public sealed partial class RoomDesignTests
{
    [Fact]
    public void A_ruin_looks_like_its_ship_s_race_before_any_other()
    {
        // Room 7 keeps only entries 1 and 2: the third has a skin, the fourth belongs to room 8
        // and the fifth is no ruin. Race 2 then comes before race 0.
        world.With(1, Ruin(7, race: 0)).With(2, Ruin(7, race: 2)).With(3, Ruin(7, race: 0, skin: 4)).With(4, Ruin(8, race: 1))
            .With(5, new RoomDesignSprite { RoomDesignId = 7, RoomSpriteType = RoomSpriteType.Exterior, RaceId = 3 });
        Assert.Equal([2, 0], new RoomDesign { RoomDesignId = 7 }.ExteriorDestructionSprites.Select(sprite => sprite.RaceId));

        static RoomDesignSprite Ruin(int room, int race, int skin = 0) =>
            new() { RoomDesignId = room, RoomSpriteType = RoomSpriteType.ExteriorDestroyed, RaceId = race, SkinKey = skin };
    }
}
