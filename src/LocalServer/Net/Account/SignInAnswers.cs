using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Apis.Users;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>How players get in, and stay in.</summary>
internal static class SignInAnswers
{
    private const int ShareOfStores = 20, MostShares = 10;
    private const string PlaysElsewhere = "You are playing on another device.";
    private const string LoginChecksum = "deviceKey clientDateTime deviceType key";

    /// <summary>How long careful players can be away before their device has to ask for the password.</summary>
    private static readonly TimeSpan longestTrust = TimeSpan.FromDays(30);

    [Serves("/UserService/DeviceLogin16", Root = "UserLogin", Anonymous = true, Checksum = LoginChecksum)]
    private static Reply SignInByDevice(World world, AndroidDeviceLoginRequestApi login) => SignIn(world, login);

    /// <summary>Signs in players whom a regional channel has let in: its token tells who they are.</summary>
    [Serves("/UserService/UserLogin", Anonymous = true, Checksum = LoginChecksum)]
    private static Reply SignInByChannel(World world, PlatformLoginRequestApi login)
    {
        if (!world.IsRegional) throw new Refusal(World.NotRegional);
        ExpectKey(login);
        ChannelAccount.Board(world, login);
        return SignIn(world, login);
    }

    /// <summary>Makes a new player, who speaks the game's language.</summary>
    public static Player Welcome(World world, LoginRequestApi login) =>
        world.Welcome(new OvUser
        {
            LanguageKey = ProfileAnswers.IsLanguage(login.LanguageKey) ? login.LanguageKey : "",
            CreationDate = world.CurrentTime,
        });

    /// <summary>The device's key tells who it is. An unknown key makes a new player.</summary>
    private static Reply SignIn(World world, LoginRequestApi login)
    {
        ExpectKey(login);
        long id = World.IdOf(login.DeviceKey);
        Device device = world.Find<Device>(id) ?? Welcome(world, login).Save(new Device { DeviceId = id });
        Player player = world.OwnerOf(device);
        OvUser user = player.Today;
        if (user.UserType == UserType.Banned) throw new Refusal("Your account has been banned.", ErrorCode.UserAccountBanned);

        DateTime lastLogin = user.LastLoginDate;
        DateTime lastSeen = lastLogin > user.LastHeartBeatDate ? lastLogin : user.LastHeartBeatDate;
        bool isTrusted = device.RefreshId == World.IdOf(login.RefreshToken);
        if (user.AuthenticationType == AuthenticationType.JWT
            && (!isTrusted || player.Now > lastSeen + longestTrust && player.Now > device.TrustDate + longestTrust))
            // Braces in an address are letters.
            throw new Refusal("{0}", user.Email) { Code = ErrorCode.AuthenticationJWTFailed };
        if (login.Signal)
        {
            player.Save(user);
            return Helm.Take(player, id, Checksums.Md5Sum(login.DeviceKey));
        }
        Helm.SendHome(player, user.AllianceId, player.Say(PlaysElsewhere));
        ClockRepair.Settle(player, user.LastHeartBeatDate);
        // Raids may have come before a new one was finished.
        world.KeepHull(player);
        Hear(user, player.Now);
        // Each day greets them once, whatever the clock does.
        if (lastLogin < player.Now) user.LastLoginDate = player.Now;
        player.Save(user);
        // Captains of the first days had none.
        Shipyard.StockAmmunition(player);
        if (player.ShipIfAny != null)
        {
            new Market(world).Settle(player);
            Booking.TeachCaptain(player);
            Endings.Tell(player, lastSeen);
        }
        // What they are welcomed with nobody can have taken while they were away.
        return Raids.Then(player, lastSeen, player => Admit(player, id, Checksums.Md5Sum(login.DeviceKey), isTrusted,
            Greet(player, lastLogin)));
    }

    private static Reply Admit(Player player, long deviceId, string deviceDigest, bool isTrusted, Greeting greeting)
    {
        Settle(player);
        // Raids may have taken a while, and the game shall hear of one moment only.
        if (player.Get<OvUser>().LastLoginDate < player.Now) player.Change(user => user.LastLoginDate = player.Now);
        OvUser user = player.Get<OvUser>().Copy();
        user.Alliance = FleetAnswers.Of(player.World, user);
        // The game sets its clock by it. What is kept may lie ahead, if this one was wrong.
        user.LastLoginDate = player.Now;
        string token = player.SignIn(deviceId);
        EndOtherGames(player, deviceDigest, token, player.Say(PlaysElsewhere));
        Reply reply = new Reply(user).With("accessToken", token).With("UserId", player.Id)
            .With("PreviousLastLoginDate", greeting.Since);
        if (player.World.IsRegional) reply.With("PlatformUserId", player.Id);
        if (greeting.Gift.Length > 0) reply.With("RewardString", greeting.Gift);
        if (QuizAnswers.Due(player) is { } quiz) reply.With([quiz]);
        if (Battles.Unfinished(player) is { } battle)
            reply.With([Battles.Whole(player.World, battle)]).With(MissionWay.StepOf(player, battle))
                .With(Booking.MarkerOf(player, battle) is { } wanderer ? [wanderer] : []);
        if (!isTrusted) reply.With("refreshToken", player.Trust(player.World.Get<Device>(deviceId)));
        return reply.With(ChangeSpan.Name, $"{player.World.ChangesFor(player)}");
    }

    /// <summary>What a new day or month brings, also to whoever plays through midnight. Starbases get no letters.</summary>
    private static void Settle(Player player)
    {
        if (player.Session is { HelmsmanId: not 0 }) return;
        MonthEnd.Settle(player);
        LegendDay.Settle(player);
        SeasonBook.Greet(player);
        FreeGifts.Settle(player);
        FleetAnswers.Approve(player);
    }

    /// <summary>It ends the game on another device, and another one on this. That tells why.</summary>
    public static void EndOtherGames(Player player, string deviceDigest, string token, string reason) => player.Push(new()
    {
        ActivityType = ActivityType.DeviceLogin,
        ActivityArgument = deviceDigest,
        Argument = Checksums.Md5Sum(token),
        MessageString = reason,
    });

    /// <summary>The player is here, and their till knows for how long they weren't.</summary>
    private static void Hear(OvUser user, DateTime now)
    {
        user.RidudivFromTill += TillHours.Missed(user, user.LastHeartBeatDate, now);
        user.LastHeartBeatDate = now;
    }

    private static void ExpectKey(LoginRequestApi login)
    {
        if (login.DeviceKey.Length == 0) throw new Refusal("This device has no key. Please start the game anew.");
    }

    [Serves("/UserService/HeartBeat4")]
    private static Reply AnswerHeartbeat(Player player, int number = 0)
    {
        if (player.Session is { IsOver: true }) throw new Refusal(PlaysElsewhere, ErrorCode.CriticalError);
        DateTime lastSeen = player.Get<OvUser>().LastHeartBeatDate;
        ClockRepair.Settle(player, lastSeen);
        OvMessage[] heard = Smalltalk.News(player, lastSeen);
        player.Change(user => Hear(user, player.Now));
        Endings.Tell(player, lastSeen);
        Settle(player);
        // Looking brings what is new on the map, which the game hears of as a message.
        player.All<OvSystemMarker>();
        // A lucky day may have begun, and goes with the answer.
        SituationBook.Of(player);
        new Market(player.World).Settle(player);
        Reply reply = new Reply(heard).With("number", number + 1).With("success", true).With("time", player.Now);
        return QuizAnswers.Due(player) is { } quiz ? reply.With([quiz]) : reply;
    }

    /// <summary>A heartbeat that comes as a message on a socket.</summary>
    [Serves("/heartbeatSocket", Root = "HeartBeat")]
    private static Reply AnswerHeartbeat(Player player, HeartbeatRequestApi beat) =>
        AnswerHeartbeat(player, beat.PingPongInfo?.Number ?? 0);

    [Serves("/UserService/GetCurrentUser")]
    private static Reply GetCurrentUser(Player player)
    {
        OvUser user = player.Get<OvUser>();
        return FleetAnswers.Of(player.World, user) is { } fleet ? new(user, fleet) : new(user);
    }

    /// <summary>The player is home and has read what they were welcomed with, or of the gift alone.</summary>
    [Serves("/UserService/ConfirmGreeting")]
    private static Reply ConfirmGreeting(Player player, bool isGift = false)
    {
        if (player.Find<Greeting>(player.Id) is not { } greeting) return new();
        greeting.Gift = "";
        if (isGift) player.Save(greeting);
        else player.Delete(greeting);
        return new();
    }

    private static Greeting Greet(Player player, DateTime lastLogin)
    {
        // Nobody has missed what was before they came.
        DateTime joined = player.Get<OvUser>().CreationDate;
        Greeting greeting = player.Find<Greeting>(player.Id)
            ?? new() { GreetingId = player.Id, Since = lastLogin > joined ? lastLogin : joined };
        if (lastLogin.Date < player.Now.Date)
            greeting.Gift = OvResourceGroup.Write(OvResourceGroup.ParseRewardStrings(greeting.Gift)
                .Concat(GiveToReturning(player, (player.Now.Date - lastLogin.Date).Days))
                .GroupBy(static entry => entry.resourceType, static entry => entry.quantity)
                .Select(static entry => new OvResourceGroup(entry.Key, entry.Sum())));
        return player.Save(greeting);
    }

    /// <summary>Players who come back on another day find a little more in the stores, and after several days as much for each.</summary>
    private static IEnumerable<OvResourceGroup> GiveToReturning(Player player, int days)
    {
        if (player.All<OvShip>().Count == 0) return [];
        OvMainShip ship = player.Ship;
        int shares = Math.Min(days, MostShares);
        OvResourceGroup[] gift =
        [
            new(CurrencyType.Mineral, Math.Min(ship.MineralCapacity / ShareOfStores * shares, StoreRooms.PlaceFor(ship, ItemType.Mineral))),
            new(CurrencyType.Gas, Math.Min(ship.GasCapacity / ShareOfStores * shares, StoreRooms.PlaceFor(ship, ItemType.Gas))),
        ];
        player.ReceiveAll(gift, Rest.Comes);
        return gift.Where(static entry => entry.quantity > 0);
    }

    /// <summary>Called by regional games when they have come.</summary>
    [Serves("/WebApi/UserService/LoginCheck")]
    private static object CheckLogin(Player player) => new { player.Id };
}
