/*
 * Shows a member on a scene object and checks that the picture leads back to that member by type,
 * with null for another type, and that destroying the picture clears Object but leaves the member
 * alive.
 */
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Tests.Entities;

public sealed class EntityPictureTests
{
    [Fact]
    public void A_picture_leads_to_its_entity_which_outlives_it()
    {
        Bench bench = Benches.With();
        CharacterEntity member = new();
        Assert.Null(member.Object);

        SceneObject picture = bench.Stage.Create("member");
        member.ShowOn(picture);
        Assert.Same(member, EntityPicture.Of<CharacterEntity>(picture));
        Assert.Null(EntityPicture.Of<RoomEntity>(picture));

        picture.Destroy();
        bench.Run(0.1f);
        Assert.Null(member.Object);
        Assert.True(member.IsAlive);
    }
}
