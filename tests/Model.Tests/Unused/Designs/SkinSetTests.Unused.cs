/*
 * Checks that metadata can only be added to a set that already has some, and that the addition
 * shows both through the set's method and in its parsed metadata.
 */
using Orvane.Model.Designs.Skins;

namespace Orvane.Model.Tests.Designs;

public sealed partial class SkinSetTests
{
    [Fact]
    public void Metadata_can_grow()
    {
        SkinSet set = new();
        Assert.False(set.AddMetadata("CreatorUserId", "5"));
        set.Metadata = "{\"IsUGC\":\"True\"}";
        Assert.True(set.AddMetadata("CreatorUserId", "5"));
        Assert.Equal((5, 5), (set.GetUGCCreatedByUserId(), set.SkinSetMetadata!.CreatorUserId));
    }
}
