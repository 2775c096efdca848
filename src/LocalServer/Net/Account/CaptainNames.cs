using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;

namespace Orvane.LocalServer;

/// <summary>The names of captains and their ships, which are one and the same. Each is there once.</summary>
internal static class CaptainNames
{
    /// <summary>The name as it is kept. One that can't be read or drawn is refused.</summary>
    public static string Check(string name) => Names.Refuse(name) is { } reason ? throw new Refusal(reason) : Names.Tidy(name);

    /// <summary>True when nobody else has the name, in whatever letter case.</summary>
    public static bool IsFree(Player player, string name) =>
        (player.World.Find<TakenName>(IdOf(name)) is not { } taken || player.World.OwnerOf(taken).Id == player.Id)
        && !player.World.Tables.All<Captain>().Any(captain => captain.CaptainName.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>True when a player has the name, not only a neighbor.</summary>
    public static bool IsTaken(World world, string name) => world.Find<TakenName>(IdOf(name)) != null;

    /// <summary>A free name that begins like a taken one.</summary>
    public static string Like(Player player, string name, TextLimit longest = TextLimit.Name)
    {
        for (int number = 2; ; number++)
        {
            string end = $" {number}";
            string free = name[..Math.Min(name.Length, (int)longest - end.Length)].TrimEnd() + end;
            if (IsFree(player, free)) return free;
        }
    }

    /// <summary>A free name for somebody who can't think of one.</summary>
    public static string Any(Player player)
    {
        string[][] names = [.. player.World.Tables.All<Captain>().Select(captain => captain.CaptainName.Split(' '))
            .Where(parts => parts.Length == 2)];
        string name = $"{Random.Shared.GetItems(names, 1)[0][0]} {Random.Shared.GetItems(names, 1)[0][1]}";
        return IsFree(player, name) ? name : Like(player, name);
    }

    /// <summary>Gives a free name to the captain and their ships. The account is still to be saved.</summary>
    public static void GiveName(Player player, OvUser user, string name)
    {
        if (player.World.Find<TakenName>(IdOf(user.Name)) is { } last && player.World.OwnerOf(last).Id == player.Id) player.Delete(last);
        player.Save(new TakenName { TakenNameId = IdOf(name) });
        string former = user.Name;
        user.Name = name;
        foreach (Player aboard in player.OnAllShips)
        {
            if (aboard.All<OvShip>() is not [var ship, ..]) continue;
            ship.ShipName = name;
            aboard.Save(ship);
            // Whoever has given the captain another name wants to keep it.
            if (aboard.All<OvMainCharacter>().Find(member => member.CharacterDesignId == user.CaptainCharacterDesignId) is not { } captain
                || (captain.CharacterName != former
                    && captain.CharacterName != player.Say(captain.CharacterDesign?.CharacterDesignName ?? ""))) continue;
            captain.CharacterName = name;
            aboard.Save(captain);
        }
    }

    private static long IdOf(string name) => World.IdOf(name.ToUpperInvariant());
}
