using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Everybody whom players meet: each other, and the neighbors. Of nobody is more shown than their ship's name board tells.
/// </summary>
public static class People
{
    private static readonly TimeSpan active = TimeSpan.FromDays(7);

    /// <summary>Everybody whom players can meet. The records are shared by all who ask: don't change them.</summary>
    public static IEnumerable<OvUser> All(World world) => All(world, world.CurrentTime);

    /// <summary>Everybody, with the trophies and stars that neighbors had at a moment.</summary>
    public static IEnumerable<OvUser> All(World world, DateTime moment)
    {
        int training = Encounters.TrainingFor(world.Asker), fame = Encounters.HighestTraining(world);
        return world.Tables.All<Captain>().Concat(Newcomers.All(world)).Select(captain => Neighbor(world, captain, moment, training, fame))
            .Concat(Players(world).Where(static user => user.UserType != UserType.UserTypeAlliance));
    }

    /// <summary>The accounts of players as others see them, with the starbases that they steer.</summary>
    internal static IEnumerable<OvUser> Players(World world) => world.Shown<OvUser>(PublicPart);

    public static OvUser? Find(World world, int id) =>
        CaptainOf(world, id) is { } captain ? Neighbor(world, captain, world.CurrentTime, Encounters.TrainingFor(world.Asker),
            Encounters.HighestTraining(world))
        : world.Shown<OvUser>(id, PublicPart)?.Copy();

    public static bool IsNeighbor(World world, int id) => CaptainOf(world, id) != null;

    public static OvUser Get(World world, int id) => Find(world, id) ?? throw new Refusal("This captain has left.");

    /// <summary>The captain with that id; null for players.</summary>
    public static Captain? CaptainOf(World world, int id) => world.Tables.Find<Captain>(id) ?? Newcomers.Find(world, id);

    /// <summary>True for people who look after the game. A badge alone doesn't make it so.</summary>
    public static bool IsStaff(this OvUser user) =>
        user.UserType is UserType.Administrator or UserType.UserTypeModerator or UserType.UserTypeCommunityManager;

    /// <summary>True for people who have played in the last days.</summary>
    public static bool IsActive(OvUser user, DateTime now) => user.LastHeartBeatDate > now - active;

    /// <summary>Null before somebody has a name.</summary>
    private static OvUser? PublicPart(OvUser user) => user.Name.Length == 0 ? null : new()
    {
        Id = user.Id,
        Name = user.Name,
        UserType = user.UserType,
        IconSpriteId = user.IconSpriteId,
        CaptainCharacterDesignId = user.CaptainCharacterDesignId,
        ShipDesignId = user.ShipDesignId,
        Trophy = user.Trophy,
        HighestTrophy = user.HighestTrophy,
        LeagueType = user.LeagueType,
        ChampionshipScore = user.ChampionshipScore,
        AllianceId = user.AllianceId,
        AllianceName = user.AllianceName,
        AllianceSpriteId = user.AllianceSpriteId,
        AllianceMembership = user.AllianceMembership,
        AllianceScore = user.AllianceScore,
        AllianceJoinDate = user.AllianceJoinDate,
        AllianceSupplyDonation = user.AllianceSupplyDonation,
        TotalSupplyDonation = user.TotalSupplyDonation,
        CrewDonated = user.CrewDonated,
        CrewReceived = user.CrewReceived,
        LastLoginDate = user.LastLoginDate,
        LastHeartBeatDate = user.LastHeartBeatDate,
    };

    /// <summary>A neighbor is always there, and always about the same.</summary>
    /// <param name="training">That of the ship which the asker meets.</param>
    /// <param name="fame">The training of which all have heard: there is one board for everybody.</param>
    private static OvUser Neighbor(World world, Captain captain, DateTime moment, int training, int fame)
    {
        Recruit? recruit = Recruits.Of(world, captain);
        int fleetId = recruit == null ? captain.FleetId : recruit.Membership == AllianceMembership.None ? 0 : recruit.FleetId;
        Fleet? fleet = world.Tables.Find<Fleet>(fleetId);
        OvAlliance? kept = fleetId == 0 ? null : KeptFleets.Find(world, fleetId);
        int trophies = MonthEnd.TrophiesOfNeighbor(world,
            Standings.TrophiesOf(world, captain, moment) + NeighborShips.TrophiesFor(world, captain, fame), moment);
        DateTime joined = recruit?.JoinDate ?? Turn.Origin.AddDays(captain.CaptainId);
        AllianceMembership rank = recruit?.Membership ?? captain.Membership;
        bool isMember = fleetId != 0 && rank >= AllianceMembership.Ensign;
        bool hasStores = isMember && (kept?.AllianceShipUserId ?? fleet?.StarbaseId) > 0;
        Treasury? stores = hasStores ? world.Shown<Treasury>(fleetId, static known => known.Copy()) : null;
        return new()
        {
            Id = captain.CaptainId,
            Name = captain.CaptainName,
            IconSpriteId = world.Get<CharacterDesign>(captain.CharacterDesignId).ProfileSpriteId,
            CaptainCharacterDesignId = captain.CharacterDesignId,
            ShipDesignId = NeighborShips.Of(world, captain, training).ShipDesignId,
            Trophy = trophies,
            HighestTrophy = Math.Max(trophies, captain.Trophy),
            ChampionshipScore = Standings.StarsSince(world, captain, isMember ? fleetId : 0, joined, Turn.Origin),
            AllianceId = fleetId,
            AllianceName = kept?.AllianceName ?? fleet?.AllianceName ?? "",
            AllianceSpriteId = kept?.AllianceSpriteId ?? fleet?.AllianceSpriteId ?? 0,
            AllianceMembership = rank,
            AllianceScore = isMember ? FleetBoards.StarsOf(world, captain, fleetId, joined, moment) : 0,
            AllianceJoinDate = joined,
            AllianceSupplyDonation = hasStores ? NeighborGifts.Of(captain.CaptainId, joined, stores, world.CurrentTime) : 0,
            CrewDonated = isMember ? LoanAnswers.CountByNeighbor(captain.CaptainId, joined, world.CurrentTime) : 0,
            LastLoginDate = Standings.LastSeen(world, captain),
            LastHeartBeatDate = world.CurrentTime,
        };
    }
}
