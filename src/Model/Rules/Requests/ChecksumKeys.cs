namespace Orvane.Model.Rules.Requests;

/// <summary>
/// What a client and its server must share for the checksums of requests
/// to agree. A deployment sets its own; none of it is ever logged.
/// </summary>
public sealed record ChecksumKeys
{
    /// <summary>Ends every text that is digested.</summary>
    public string TextSalt { get; init; } = "harborlamp";

    /// <summary>The word "key" in the recipes of text checksums.</summary>
    public string Key { get; init; } = "4071";

    /// <summary>Ends the token in the newer integer scheme; nine characters.</summary>
    public string TokenSalt { get; init; } = "umbrella7";

    /// <summary>The characters of the token whose sum seeds the newer scheme's order.</summary>
    public IReadOnlyList<int> SeedPositions { get; init; } = [5, 1, 3];

    public int ChunkModulus { get; init; } = 4;
    public int ChunkOffset { get; init; } = 3;

    /// <summary>How many leading characters the legacy integer scheme adds up.</summary>
    public int LegacyCount { get; init; } = 6;
}
