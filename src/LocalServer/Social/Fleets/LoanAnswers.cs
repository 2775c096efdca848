using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Members lend each other crew for a day. Whoever is lent helps aboard each ship that asks, and on the starbase.</summary>
internal static class LoanAnswers
{
    private const int MinutesADay = 24 * 60;

    /// <summary>Somebody of the crew is away on the fleet's business for a day.</summary>
    [Serves("/AllianceService/GiveCharacter", Aboard = "characterId")]
    private static Reply Lend(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        int fleet = GivingAnswers.FleetOf(player);
        if (CrewLeave.RefuseToLend(player.Ship, member) is { } refusal) throw new Refusal(refusal.Message);
        foreach (Loan old in player.All<Loan>().Where(loan => player.Now - loan.Date >= CrewLeave.LoanTime)) player.Delete(old);
        if (IsLentFromElsewhere(player, member))
            throw new Refusal("{0} is away for the fleet already, from your other ship.", member.CharacterName);
        member.RoomId = 0;
        member.DeploymentDate = player.Now;
        player.Save(member);
        player.Save(new Loan { Date = player.Now, CharacterDesignId = member.CharacterDesignId, CharacterName = member.CharacterName });
        OvUser lender = CountDeed(player);
        // Whoever is at the helm sees them come.
        if (player.World.Find<OvAlliance>(fleet) is { AllianceShipUserId: not 0 and var starbase })
            TakeInGuest(player.World.Player(starbase), Named(Dressed(player).First(own => own.CharacterId == characterId), lender,
                member.DeploymentDate), 0);
        FleetNews.TellOfGift(player, "{0} lends {1} to the fleet for a day.", member.CharacterName);
        return new Reply(lender);
    }

    /// <summary>Whoever was called home from another fleet has counted for their day. The next one takes their place.</summary>
    private static OvUser CountDeed(Player player)
    {
        if (player.All<Loan>().Find(static loan => loan.IsCalledOff) is { } before)
        {
            player.Delete(before);
            return player.Get<OvUser>();
        }
        TaskBook.Count(player.AtHome, ObjectiveType.DonateCrew);
        return player.Change(static user => user.CrewDonated++);
    }

    /// <summary>The league's ships have copies of the crew, but the fleet gets each person once.</summary>
    private static bool IsLentFromElsewhere(Player player, OvMainCharacter member)
    {
        (int Design, string Name) person = (member.CharacterDesignId, member.CharacterName);
        return player.All<Loan>().Count(loan => !loan.IsCalledOff && (loan.CharacterDesignId, loan.CharacterName) == person)
            >= player.All<OvMainCharacter>().Count(other => other.OwnerShipId == other.ShipId
                && (other.CharacterDesignId, other.CharacterName) == person);
    }

    /// <summary>Without a number to take all are told. A starbase has them aboard as soon as it asks: they wait in its lounge.</summary>
    [Serves("/AllianceService/ListCharactersGivenInAlliance")]
    [Serves("/WebApi/AllianceService/ListCharactersGivenInAlliance", League = true)]
    private static Reply List(Player player, int allianceId, int skip, int take)
    {
        OvUser user = player.Get<OvUser>();
        if (!user.IsMemberOf(allianceId))
            throw new Refusal("Only members can see this.");
        List<OvMainCharacter> lent = Offered(player);
        if (user.UserType == UserType.UserTypeAlliance)
        {
            foreach (OvMainCharacter member in lent) TakeInGuest(player, member, 0);
            lent = player.All<OvMainCharacter>().FindAll(static guest => guest is { IsBorrowedCrew: true, RoomId: 0 });
        }
        return new Reply().With("Characters", lent.Skip(Math.Max(skip, 0)).Take(take > 0 ? take : lent.Count));
    }

    /// <summary>The guest takes a seat in the embassy.</summary>
    [Serves("/AllianceService/BorrowCharacter")]
    [Serves("/WebApi/AllianceService/BorrowCharacter", League = true)]
    private static Reply Borrow(Player player, int characterId)
    {
        OvMainShip ship = player.Ship;
        OvMainRoom council = ship.OvMainRooms.FirstOrDefault(static room =>
            room.RoomType == RoomType.Council && room.RoomStatus != RoomStatus.Inventory)
            ?? throw new Refusal("Fleets only write to ships with an Embassy.");
        if (!player.Get<OvUser>().IsMember()) throw new Refusal("Only members can ask for crew.");
        if (!CrewLeave.HasRoomForGuest(ship, council))
            throw new Refusal("You can't borrow anymore Crew from your Fleet as you have reached maximum capacity for this room!");
        OvMainCharacter lent = Offered(player)
            .Find(member =>
                member.CharacterId == characterId && !player.Everywhere.Any(own => own.Get<OvShip>().ShipId == member.OwnerShipId))
                ?? throw new Refusal("This crew member is somewhere else by now.");
        if (CrewPlaces.Refuse(ship, lent, council) is { } reason) throw new Refusal(reason);
        OvUser host = player.Change(static user => user.CrewReceived++);
        return new Reply(TakeInGuest(player, lent, council.RoomId), host);
    }

    /// <summary>When their day is over, guests go home, and the player's own people come back. Nothing aboard shows either.</summary>
    public static void EndDays(Player player, DateTime moment)
    {
        ILookup<bool, OvMainCharacter> overdue = player.All<OvMainCharacter>()
            .Where(member => member.OwnerShipId != 0 && member.DeploymentDate + CrewLeave.LoanTime <= moment)
            .ToLookup(static member => member.OwnerShipId == member.ShipId);
        foreach (OvMainCharacter guest in overdue[false]) player.Delete(guest);
        if (overdue[false].Any() && !player.IsStarbase)
            Inbox.Tell(player, $"Gone home: {NamesOf(player, overdue[false])}.", EndOf(overdue[false]));

        TakeBack(player, [.. overdue[true].Where(static member => member.RoomId == 0 && member.DeploymentDate != GameDate.Origin)]);
    }

    /// <summary>They wait until the player gives them a post.</summary>
    private static void TakeBack(Player owner, OvMainCharacter[] lent)
    {
        if (lent.Length == 0) return;
        DateTime end = EndOf(lent);
        foreach (OvMainCharacter member in lent)
        {
            member.DeploymentDate = GameDate.Origin;
            owner.Save(member);
        }
        string names = NamesOf(owner, lent);
        // Letters are read at home, where the same people are at their posts.
        FormattableString news = owner.League > 0
            ? $"Back from the fleet and waiting beside the shop of your ship in the league: {names}."
            : (FormattableString)$"Back from the fleet and waiting beside the shop: {names}.";
        Inbox.TellAtOnce(owner, news, end < owner.Now ? end : owner.Now);
    }

    /// <summary>When the last one's day was over.</summary>
    private static DateTime EndOf(IEnumerable<OvMainCharacter> crew) =>
        crew.Max(static member => member.DeploymentDate) + CrewLeave.LoanTime;

    private static string NamesOf(Player reader, IEnumerable<OvMainCharacter> crew) =>
        string.Join(", ", crew.Select(member => reader.Say(member.CharacterName)));

    /// <summary>The player leaves the fleet: whom they have lent to it comes back, wherever they help.</summary>
    public static void CallHome(Player lender, int fleet)
    {
        foreach (Loan loan in lender.All<Loan>())
        {
            loan.IsCalledOff = true;
            lender.Save(loan);
        }
        HashSet<int> ships = [];
        foreach (Player aboard in lender.OnAllShips)
        {
            OvMainCharacter[] lent = [.. aboard.All<OvMainCharacter>()
                .Where(static member => !member.IsBorrowedCrew && member.DeploymentDate != GameDate.Origin)];
            ships.UnionWith(lent.Select(static member => member.OwnerShipId));
            TakeBack(aboard, lent);
        }
        if (ships.Count == 0) return;
        World world = lender.World;
        OvUser[] hosts = [.. People.Players(world).Where(member => member.AllianceId == fleet)];
        string name = lender.Get<OvUser>().Name;
        foreach (Player host in hosts.SelectMany(member => world.Player(member.Id).OnAllShips))
        {
            List<OvMainCharacter> guests = host.All<OvMainCharacter>()
                .FindAll(member => member.IsBorrowedCrew && ships.Contains(member.OwnerShipId));
            foreach (OvMainCharacter guest in guests) host.Delete(guest);
            if (guests.Count > 0 && !host.IsStarbase)
                Inbox.Tell(host, $"Gone home, because {name} isn't in the fleet any more: {NamesOf(host, guests)}.");
        }
    }

    /// <summary>Everybody who is lent to the player's fleet now, and not aboard already.</summary>
    private static List<OvMainCharacter> Offered(Player player)
    {
        World world = player.World;
        List<OvMainCharacter> guests = player.All<OvMainCharacter>().FindAll(static member => member.IsBorrowedCrew);
        OvUser[] members = [.. Members.Of(world, player.Get<OvUser>().AllianceId).Where(FleetRanks.IsMember)];
        return [.. members
            .SelectMany(member => People.IsNeighbor(world, member.Id) ? LentByNeighbor(player, member) : LentBy(world, member))
            .Where(member =>
                !guests.Exists(guest =>
                    guest.OwnerShipId == member.OwnerShipId && guest.CharacterDesignId == member.CharacterDesignId
                    && guest.DeploymentDate == member.DeploymentDate))];
    }

    private static IEnumerable<OvMainCharacter> LentBy(World world, OvUser owner) =>
        world.Player(owner.Id).Everywhere.SelectMany(Dressed)
        .Where(static member => !member.DeploymentExpired && member.OwnerShipId == member.ShipId)
        .Select(member => Named(member, owner, member.DeploymentDate));

    /// <summary>
    /// The date decides who it is. They are about as good as the asker's crew, or nobody would want them. A starbase has none of its
    /// own: whoever steers it meets there whom they could borrow at home.
    /// </summary>
    private static IEnumerable<OvMainCharacter> LentByNeighbor(Player asker, OvUser owner)
    {
        if (asker.IsStarbase && Helm.CaptainOf(asker) is { } helmsman) asker = asker.World.Player(helmsman.Id);
        int day = DayOfLoan(owner.Id, asker.Now);
        OvMainCharacter[] crew = [.. InspectAnswers.ShipOf(asker, owner.Id).OvMainCharacters.Where(static member => !member.IsCaptain)];
        if (crew.Length == 0) yield break;
        OvMainCharacter lent =
            Named(crew[Almanac.Draw(crew.Length, day, owner.Id)], owner, Turn.Origin.AddDays(day) + HourOfLoan(owner.Id));
        double usual = asker.All<OvMainCharacter>().Where(static member => !member.IsBorrowedCrew)
            .Select(static member => member.Level).DefaultIfEmpty().Average();
        int share = 80 + Almanac.Draw(41, day, owner.Id);
        lent.Level = Math.Max(lent.Level, Math.Min((int)(usual * share / 100), CrewLevels.Highest));
        yield return lent;
    }

    /// <summary>How often a neighbor has lent somebody between two moments.</summary>
    public static int CountByNeighbor(int captain, DateTime begin, DateTime end) =>
        Math.Max(0, DayOfLoan(captain, end) - DayOfLoan(captain, begin));

    /// <summary>Each neighbor lends somebody every day, always at the same hour, so that the last one is back by then.</summary>
    private static int DayOfLoan(int captain, DateTime moment) =>
        (int)Math.Floor((moment - HourOfLoan(captain) - Turn.Origin).TotalDays);

    private static TimeSpan HourOfLoan(int captain) => TimeSpan.FromMinutes(Almanac.Draw(MinutesADay, captain));

    /// <summary>The crew with what they wear.</summary>
    private static IEnumerable<OvMainCharacter> Dressed(Player aboard) => aboard.ShipIfAny?.OvMainCharacters ?? [];

    /// <summary>They bring their gear along, which stays theirs.</summary>
    private static OvMainCharacter Named(OvMainCharacter member, OvUser owner, DateTime since)
    {
        OvMainCharacter lent = member.Copy();
        lent.OwnerUsername = owner.Name;
        lent.DeploymentDate = since;
        lent.OvMainItems.Replace([.. member.EquippedItems.Cast<OvMainItem>().Select(static item => item.Copy())]);
        return lent;
    }

    /// <summary>A guest does what their kind does: of the orders at home nobody knows aboard.</summary>
    private static OvMainCharacter TakeInGuest(Player player, OvMainCharacter lent, int roomId)
    {
        OvMainCharacter guest = lent.Copy();
        guest.CharacterId = 0;
        guest.CharacterActions = [];
        guest.ShipId = player.Ship.ShipId;
        guest.RoomId = roomId;
        return Shipyard.Teach(player, player.Save(guest));
    }
}
