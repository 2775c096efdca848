using Orvane.Model.Designs.Rooms;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Captains from elsewhere, who come when players found fleets. Who they are follows from their number; nothing but their
/// <see cref="Recruit"/> is kept of them.
/// </summary>
internal static class Newcomers
{
    /// <summary>These numbers lie between those of neighbors and those of accounts.</summary>
    private const int First = 3000, End = 10_000;

    /// <summary>Those before are members of fleets since a time in which nobody asked whether they have an Embassy.</summary>
    private const int FirstWithEmbassy = 3500;

    /// <summary>The numbers of the next ones who are good enough. Nobody from elsewhere is among the best.</summary>
    public static IEnumerable<int> Next(World world, int count, int trophies)
    {
        if (count < 1 || Models(world).Max(static captain => captain.Trophy) < trophies) return [];
        int next = world.Shown<Recruit>(static recruit => recruit.Copy())
            .Select(static recruit => recruit.RecruitId + 1).Append(FirstWithEmbassy).Max();
        return Enumerable.Range(next, Math.Max(0, End - next)).Where(id => Describe(world, id).Trophy >= trophies).Take(count);
    }

    public static IEnumerable<Captain> All(World world) => world.Shown<Recruit>(static recruit => recruit.Copy())
        .Where(recruit => recruit.RecruitId >= First && recruit.JoinDate <= world.CurrentTime)
        .Select(recruit => Describe(world, recruit.RecruitId));

    /// <summary>The newcomer with that id; null for everybody else.</summary>
    public static Captain? Find(World world, int id) =>
        id is >= First and < End && world.Shown<Recruit>(id, static recruit => recruit.Copy()) != null ? Describe(world, id) : null;

    /// <summary>
    /// Whose ships they fly. The table begins with those who have won least, and newcomers are no veterans. Fleets write only to ships with
    /// an Embassy.
    /// </summary>
    private static Captain[] Models(World world) => world.Tables.Once(nameof(Newcomers), () => Beginners(world)
        .Where(captain => world.Tables.Find<ReadyShip>(captain.ShipId)!.Rooms
            .Exists(room => world.Get<RoomDesign>(room.RoomDesignId).RoomType == RoomType.Council)).ToArray());

    private static IEnumerable<Captain> Beginners(World world) => world.Tables.All<Captain>().Take(world.Tables.All<Captain>().Count / 2);

    /// <summary>Each has the face and the first name of one neighbor, and the last name of another.</summary>
    private static Captain Describe(World world, int id)
    {
        Captain[] neighbors = [.. world.Tables.All<Captain>()];
        int number = id - First;
        int first = number % neighbors.Length;
        int last = (first + 1 + number / neighbors.Length) % neighbors.Length;
        bool hasEmbassy = id >= FirstWithEmbassy;
        Captain[] models = hasEmbassy ? Models(world) : [.. Beginners(world)];
        Captain like = models[hasEmbassy ? number % models.Length : Almanac.Draw(models.Length, id)];
        return new()
        {
            CaptainId = id,
            CaptainName = $"{neighbors[first].CaptainName.Split(' ')[0]} {neighbors[last].CaptainName.Split(' ')[^1]}",
            CharacterDesignId = (hasEmbassy ? neighbors[first] : like).CharacterDesignId,
            ShipId = like.ShipId,
            Trophy = like.Trophy,
            Line = like.Line,
        };
    }
}
