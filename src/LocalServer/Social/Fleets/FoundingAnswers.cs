using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Players found fleets of their own, and set their rules.</summary>
internal static class FoundingAnswers
{
    private const int LengthOfCountry = 2;

    [Serves("/AllianceService/CreateAlliance2")]
    private static Reply Found(Player player, string allianceName, int allianceSpriteId, int minTrophyRequired, bool requiresApproval)
    {
        World world = player.World;
        if (player.Get<OvUser>().AllianceId != 0) throw new Refusal("You are in a fleet already.");
        if (!player.Ship.HasRoomOfType(RoomType.Council)) throw new Refusal("Fleets are founded in an Embassy. Please build one first.");
        string name = CaptainNames.Check(allianceName);
        if (FleetBoards.All(world).Any(fleet =>
            NeighborNames.IsCalled(world, fleet.AllianceName, known => known.Equals(name, StringComparison.OrdinalIgnoreCase))))
            throw new Refusal("There is a fleet called {0} already.", name);
        CheckRules(world, allianceSpriteId, minTrophyRequired, 0);
        player.Pay(new(CurrencyType.Ridudiv, FleetSizes.FoundingPrice));
        OvAlliance founded = new()
        {
            AllianceId = world.NextId(),
            AllianceName = name,
            AllianceSpriteId = allianceSpriteId,
            MinTrophyRequired = minTrophyRequired,
            RequiresApproval = requiresApproval,
            // Everybody begins at the bottom.
            DivisionDesignId = world.Tables.All<DivisionDesign>().Where(static division => division.DivisionType == DivisionType.Fleet)
                .MaxBy(static division => division.MinRank)?.DivisionDesignId ?? 0,
        };
        world.Player(founded.AllianceId).Save(founded);
        Members.Enter(player, founded, AllianceMembership.FleetAdmiral);
        Recruits.Invite(world, founded);
        return new Reply(FleetAnswers.Find(world, founded.AllianceId), player.Get<OvUser>());
    }

    /// <summary>The name stays as it is. How much each member has to give for a prize is the admiral's alone to say.</summary>
    [Serves("/AllianceService/UpdateAlliance2")]
    private static Reply Change(Player player, int allianceId, string allianceName, string allianceDescription, string allianceCountryCode,
        int allianceSpriteId, int minTrophyRequired, int minScoreContribution, bool requiresApproval)
    {
        World world = player.World;
        OvUser user = player.Get<OvUser>();
        if (user.AllianceId != allianceId || !user.AlliancePermissions.canEditAlliance) throw new Refusal(Members.Denied);
        OvAlliance fleet = KeptFleets.Of(world, allianceId);
        if (!NeighborNames.IsCalled(world, fleet.AllianceName, name => name == allianceName)) throw new Refusal("A fleet keeps its name.");
        if (allianceDescription.Length > (int)TextLimit.Notice)
            throw new Refusal("A description has up to {0} letters. Please write a shorter one.", (int)TextLimit.Notice);
        if (allianceCountryCode.Length is not (0 or LengthOfCountry) || !allianceCountryCode.All(char.IsAsciiLetter))
            throw new Refusal("There is no such country.");
        if (minScoreContribution != fleet.MinScoreContribution && user.AllianceMembership != AllianceMembership.FleetAdmiral)
            throw new Refusal("Only the admiral can change what members have to give.");
        CheckRules(world, allianceSpriteId, minTrophyRequired, minScoreContribution);
        OvAlliance before = fleet.Copy();
        // Whoever changes something else sends it back as they have read it.
        string description = allianceDescription.Trim();
        if (description != KeptFleets.DescriptionOf(world, fleet)) fleet.AllianceDescription = ColorCodes.Allow(description, user);
        fleet.AllianceCountryCode = allianceCountryCode;
        fleet.AllianceSpriteId = allianceSpriteId;
        fleet.MinTrophyRequired = minTrophyRequired;
        fleet.MinScoreContribution = minScoreContribution;
        fleet.RequiresApproval = requiresApproval;
        world.Save(fleet);
        if (fleet.AllianceSpriteId != before.AllianceSpriteId) FlyBadge(world, fleet);
        if (RulesOf(fleet) == RulesOf(before)) return new();
        FleetNews.Say(world, allianceId, user, ActivityType.AllianceSettingsUpdated, $"{user.Name} has changed the rules of the fleet.");
        return new();
    }

    /// <summary>What members hear of when it changes.</summary>
    private static (int, int, int, bool) RulesOf(OvAlliance fleet) =>
        (fleet.AllianceSpriteId, fleet.MinTrophyRequired, fleet.MinScoreContribution, fleet.RequiresApproval);

    private static void FlyBadge(World world, OvAlliance fleet)
    {
        int[] ships = [.. Members.Of(world, fleet.AllianceId).Select(static member => member.Id).Append(fleet.AllianceShipUserId)
            .Where(id => id != 0 && !People.IsNeighbor(world, id))];
        foreach (int id in ships) Members.Fly(world.Player(id), fleet);
    }

    private static void CheckRules(World world, int badge, int trophies, int score)
    {
        if (!world.Setting.AllianceBadgeSpriteIds.Contains(badge)) throw new Refusal("There is no such badge.");
        if (trophies < 0 || score < 0) throw new Refusal("Nobody can have less than nothing.");
    }
}
