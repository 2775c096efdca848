using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// One member at a time steers the starbase that their fleet has bought. To the game it is a ship with an account of its own.
/// </summary>
internal static class Helm
{
    /// <summary>How long nobody has to be heard of before their place at the helm is free.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    /// <summary>Members of a higher rank may take it from whoever is there.</summary>
    public static Reply Take(Player player, long deviceId, string deviceDigest)
    {
        World world = player.World;
        OvUser member = player.Get<OvUser>();
        if (!member.AlliancePermissions.canView) throw new Refusal(Members.Denied);
        if (KeptFleets.Of(world, member.AllianceId) is not { AllianceShipUserId: not 0 and int id })
            throw new Refusal("This fleet has no starbase yet.");
        OvUser? other = HelmsmanOf(world, id) is { } present && present.Id != player.Id ? present : null;
        if (other?.AllianceMembership >= member.AllianceMembership)
            throw new Refusal("{0} is at the helm, and ranks at least as high as you. Ask them in the fleet's chat to make room.", other.Name);
        Player starbase = world.Player(id);
        foreach (Session session in starbase.All<Session>().Where(session => session.HelmsmanId != player.Id)) starbase.Delete(session);
        ClockRepair.Settle(starbase, starbase.Get<OvUser>().LastHeartBeatDate);
        Shipyard.StockAmmunition(starbase);
        // Those of older games lack the research for their own rockets.
        if (KeptFleets.PlanOf(world, member.AllianceId) is { } plan) StarbaseAnswers.LearnToMake(starbase, plan);
        string token = starbase.SignIn(deviceId, player.Id);
        if (other != null)
            SignInAnswers.EndOtherGames(starbase, deviceDigest, token,
                world.Player(other.Id).Say("{0} has taken the helm of the starbase. Your own ship is waiting for you.", member.Name));
        DateTime last = starbase.Get<OvUser>().LastLoginDate;
        starbase.Change(user => user.LastLoginDate = user.LastHeartBeatDate = player.Now);
        OvUser account = AccountFor(starbase, member).Copy();
        account.Alliance = FleetAnswers.Of(world, account);
        return new Reply(account).With("accessToken", token).With("UserId", id).With("PreviousLastLoginDate", last)
            .With(ChangeSpan.Name, $"{world.ChangesFor(starbase)}");
    }

    /// <summary>Frees the helm when the player is back on their own ship. True when they were there.</summary>
    private static bool Leave(Player player)
    {
        if (player.World.Find<OvAlliance>(player.Get<OvUser>().AllianceId) is not { AllianceShipUserId: not 0 } fleet) return false;
        Player starbase = player.World.Player(fleet.AllianceShipUserId);
        List<Session> own = starbase.All<Session>().FindAll(session => session.HelmsmanId == player.Id);
        own.ForEach(starbase.Delete);
        return own.Count > 0;
    }

    /// <summary>When the player steers for that fleet, they may not any more: their game there ends, and tells why.</summary>
    public static void SendHome(Player player, int fleet, string reason)
    {
        if (Leave(player))
            SignInAnswers.EndOtherGames(player.World.Player(KeptFleets.StarbaseOf(player.World, fleet)), "", "", reason);
    }

    /// <summary>Null when nobody is there.</summary>
    public static OvUser? HelmsmanOf(World world, int starbase) =>
        world.Find<OvUser>(starbase) is { } account && account.LastHeartBeatDate > world.CurrentTime - patience
        && world.Player(starbase).All<Session>() is [.., { HelmsmanId: not 0 } session]
        && People.Find(world, session.HelmsmanId) is { } member && member.IsMemberOf(account.AllianceId) ? member : null;

    /// <summary>Who plays there: at a starbase the member who steers it. Null when they are gone.</summary>
    public static OvUser? CaptainOf(Player player) =>
        player.IsStarbase ? People.Find(player.World, player.Session!.HelmsmanId) : player.Get<OvUser>();

    /// <summary>Whose friends, language and settings count there: whoever steers a starbase is still themselves.</summary>
    public static Player PersonOf(Player player) => player.IsStarbase ? player.World.Player(player.Session!.HelmsmanId) : player;

    /// <summary>
    /// What the game has for that person's account. At the helm it is the starbase's, which speaks as they do and keeps quiet about what
    /// they don't want to hear.
    /// </summary>
    public static OvUser AccountFor(Player player, OvUser person)
    {
        if (!player.IsStarbase) return person;
        string formerLanguage = player.Language;
        OvUser account = player.Change(user =>
        {
            user.LanguageKey = person.LanguageKey;
            user.AuthenticationType = person.AuthenticationType;
            user.UserStatus = user.UserStatus & ~(int)ProfileAnswers.FreeToChoose | person.UserStatus & (int)ProfileAnswers.FreeToChoose;
        });
        if (formerLanguage != person.LanguageKey) Shipyard.Rename(player, formerLanguage);
        return account;
    }

    /// <summary>Checks the helmsman's rights, since ranks can change meanwhile.</summary>
    public static void Check(Player starbase, string request)
    {
        if (!starbase.IsStarbase) return;
        if (CaptainOf(starbase) is not { } member || member.AllianceId != starbase.Get<OvUser>().AllianceId)
            throw new Refusal("You don't belong to this fleet any more.", ErrorCode.CriticalError);
        HelmDeed deed = HelmRules.DeedOf(request);
        if (deed == HelmDeed.None) throw new Refusal("You can only do this aboard your own ship.");
        if (member.AllianceMembership < HelmRules.RankFor(deed))
            throw new Refusal("This takes the rank of {0} or higher.", FleetRanks.NameOf(HelmRules.RankFor(deed)));
    }
}
