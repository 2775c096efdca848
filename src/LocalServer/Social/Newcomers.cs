namespace Orvane.LocalServer;

/// <summary>
/// Captains from elsewhere, who come when players found more fleets than there are free neighbors. Who they are follows from their number;
/// nothing but their <see cref="Recruit"/> is kept of them.
/// </summary>
internal static class Newcomers
{
    /// <summary>These numbers lie between those of neighbors and those of accounts.</summary>
    private const int First = 3000, End = 10_000;

    /// <summary>The numbers of the next ones who are good enough. Nobody from elsewhere is among the best.</summary>
    public static IEnumerable<int> Next(World world, int count, int trophies)
    {
        if (count < 1 || Models(world).Max(static captain => captain.Trophy) < trophies) return [];
        int next = world.Shown<Recruit>(static recruit => recruit.Copy())
            .Select(static recruit => recruit.RecruitId + 1).Append(First).Max();
        return Enumerable.Range(next, Math.Max(0, End - next)).Where(id => Describe(world, id).Trophy >= trophies).Take(count);
    }

    public static IEnumerable<Captain> All(World world) => world.Shown<Recruit>(static recruit => recruit.Copy())
        .Where(recruit => recruit.RecruitId >= First && recruit.JoinDate <= world.CurrentTime)
        .Select(recruit => Describe(world, recruit.RecruitId));

    /// <summary>The newcomer with that id; null for everybody else.</summary>
    public static Captain? Find(World world, int id) =>
        id is >= First and < End && world.Shown<Recruit>(id, static recruit => recruit.Copy()) != null ? Describe(world, id) : null;

    /// <summary>The table begins with those who have won least, and newcomers are no veterans.</summary>
    private static Captain[] Models(World world) => [.. world.Tables.All<Captain>().Take(world.Tables.All<Captain>().Count / 2)];

    /// <summary>Each has the first name of one neighbor and the last name of another.</summary>
    private static Captain Describe(World world, int id)
    {
        Captain[] neighbors = [.. world.Tables.All<Captain>()];
        int number = id - First;
        int first = number % neighbors.Length;
        int last = (first + 1 + number / neighbors.Length) % neighbors.Length;
        Captain[] models = Models(world);
        Captain like = models[Almanac.Draw(models.Length, id)];
        return new()
        {
            CaptainId = id,
            CaptainName = $"{neighbors[first].CaptainName.Split(' ')[0]} {neighbors[last].CaptainName.Split(' ')[^1]}",
            CharacterDesignId = like.CharacterDesignId,
            ShipId = like.ShipId,
            Trophy = like.Trophy,
            Line = like.Line,
        };
    }
}
