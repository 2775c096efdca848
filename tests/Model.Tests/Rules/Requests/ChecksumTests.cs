using Orvane.Model.Rules.Requests;

namespace Orvane.Model.Tests.Rules.Requests;

public sealed class ChecksumTests
{
    private static readonly ChecksumKeys keys = new()
        { LegacyCount = 3, SeedPositions = [0, 1, 2], ChunkModulus = 1, ChunkOffset = 4, TokenSalt = "123456789" };

    [Theory]
    [InlineData("", 0)]
    [InlineData("AB", 65 + 66)]
    [InlineData("AéBC", 65 + 63 + 66)]
    public void The_legacy_scheme_adds_up_leading_characters(string token, int sum) =>
        Assert.Equal(sum, Checksums.OfToken(token, keys, useNewChecksum: false));

    [Fact]
    public void The_newer_scheme_goes_by_whole_chunks_of_the_salted_token()
    {
        // 11 characters in 4 chunks of 2: the last three of the salt count for nothing.
        Assert.Equal(Checksums.OfToken("ab", keys, useNewChecksum: true),
            Checksums.OfToken("ab", keys with { TokenSalt = "123456xyz" }, useNewChecksum: true));
        Assert.NotEqual(Checksums.OfToken("ab", keys, useNewChecksum: true), Checksums.OfToken("ba", keys, useNewChecksum: true));
        Assert.InRange(Checksums.OfToken("", keys, useNewChecksum: true), 1, 32 * 255);
    }

    [Theory]
    [InlineData("10:00:00", 0)]
    [InlineData("10:59:00", 0)]
    [InlineData("23:59:59", 3481)]
    public void A_time_counts_its_minute_by_its_second(string time, int checksum) =>
        Assert.Equal(checksum, Checksums.OfTime(DateTime.Parse("2026-03-03T" + time)));

    [Fact]
    public void Text_checksums_are_digests_in_lower_case()
    {
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", Checksums.Md5Sum(""));
        Assert.Equal(Checksums.Md5Sum("abc" + keys.TextSalt), Checksums.OfText("abc", keys, useNewChecksum: false));
        Assert.Matches("^[0-9a-f]{64}$", Checksums.OfText("abc", keys, useNewChecksum: true));
        Assert.NotEqual(Checksums.ReorderedSha256Sum("abcd"), Checksums.ReorderedSha256Sum("bdac"));
    }
}
