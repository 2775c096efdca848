/*
 * Checks how a skin set reads its JSON metadata: whether players made it, who did, and what
 * happens when a key is added later.
 */
using Orvane.Model.Designs.Skins;

namespace Orvane.Model.Tests.Designs;

public sealed class SkinSetTests
{
    /// <summary>
    /// The text must be exactly "True", while a JSON true also counts. A creator who is no number
    /// gives null but leaves the set player-made; without the mark, creator 12 isn't reported.
    /// </summary>
    [Theory]
    [InlineData("""{"IsUGC":"True","CreatorUserId":"12"}""", true, 12)]
    [InlineData("""{"IsUGC":"True","CreatorUserId":"me"}""", true, null)]
    [InlineData("""{"IsUGC":"true","CreatorUserId":"12"}""", false, null)]
    [InlineData("""{"IsUGC":true,"CreatorUserId":12}""", true, 12)]
    [InlineData("", false, null)]
    public void Some_sets_are_made_by_players(string metadata, bool isTheirs, int? creator)
    {
        SkinSet set = new() { Metadata = metadata };
        Assert.Equal((isTheirs, creator), (set.IsUGCSkinSet(), set.GetUGCCreatedByUserId()));
    }

    [Fact]
    public void Metadata_can_grow()
    {
        SkinSet set = new();
        // With no metadata there is nothing to extend, so the call returns false.
        Assert.False(set.AddMetadata("CreatorUserId", "5"));
        set.Metadata = "{\"IsUGC\":\"True\"}";
        Assert.True(set.AddMetadata("CreatorUserId", "5"));
        Assert.Equal((5, 5), (set.GetUGCCreatedByUserId(), set.SkinSetMetadata!.CreatorUserId));
    }
}
