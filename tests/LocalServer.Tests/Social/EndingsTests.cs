using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

/// <summary>What ends by the clock while nobody looks.</summary>
public sealed class EndingsTests
{
    private const string Beat = "/UserService/HeartBeat4";
    private const int SecondHammer = 10;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_was_away_or_looked_elsewhere_reads_once_what_has_ended(bool wasAway)
    {
        Player player = Player.AtHome(shipLevel: 7);
        player.Ask(Beat);
        string[] endings = player.See(Begin);
        player.Clock.Move(TimeSpan.FromDays(9));
        if (wasAway) player.ComeBack();
        player.Ask(Beat);
        player.Ask(Beat);
        List<OvMessage> letters = player.All<OvMessage>();
        foreach (string ending in endings)
            Assert.Single(letters, letter => letter.MessageString.Contains(ending, StringComparison.Ordinal));
        // They tell when it was, not when somebody looked.
        Assert.Equal(player.Now.AddDays(-8), letters.Single(static letter => letter.MessageString.StartsWith("Back from")).MessageDate,
            TimeSpan.FromMinutes(1));
        Assert.InRange(letters.Single(static letter => letter.MessageString.Contains("laboratory")).MessageDate,
            player.Now.AddDays(-9), player.Now.AddDays(-1));
    }

    [Fact]
    public void Whoever_leaves_before_they_have_read_their_welcome_is_welcomed_again()
    {
        Player player = Player.AtHome(shipLevel: 7);
        DateTime last = player.Now;
        player.Change<OvUser>(user => user.LastLoginDate = last);
        player.Clock.Move(TimeSpan.FromDays(2));
        (string, string) first = Welcome();
        Assert.NotEqual("", first.Item2);
        player.Clock.Move(TimeSpan.FromMinutes(5));
        Assert.Equal(first, Welcome());
        player.Ask("/UserService/ConfirmGreeting", ("isGift", true));
        Assert.Equal((first.Item1, ""), Welcome());
        player.Ask("/UserService/ConfirmGreeting");
        Assert.NotEqual(first.Item1, Welcome().Since);

        (string Since, string Gift) Welcome()
        {
            XElement reply = player.ComeBack();
            return ((string?)reply.Attribute("PreviousLastLoginDate") ?? "", (string?)reply.Attribute("RewardString") ?? "");
        }
    }

    /// <summary>Begins one thing of each kind, and tells what is read of its end.</summary>
    private static string[] Begin(LocalServer.Player own)
    {
        ChallengeDesign challenge = own.World.Tables.All<ChallengeDesign>().First(design => design.IsOpen(own.Now));
        own.Change(user =>
        {
            user.VipExpiryDate = own.Now.AddDays(3);
            user.ChallengeDesignId = challenge.ChallengeDesignId;
            user.ChallengeWins = 1;
        });
        own.Save(new OvResearch
        {
            ResearchDesignId = SecondHammer,
            ResearchStartDate = own.Now,
            ResearchState = ResearchState.Researching,
            ShipId = own.Ship.ShipId,
        });
        MissionDesign question = own.World.Tables.All<MissionDesign>()
            .First(mission => mission.IsVotingMission && mission.AvailableFrom <= own.Now && own.Now < mission.AvailableTo);
        Ballots.Cast(own, question, question.MissionEvents.First(static step => step.MissionEventType == MissionEventType.Votes));
        OvMainCharacter[] crew = [.. own.All<OvMainCharacter>().Where(static member => !member.IsCaptain).Take(2)];
        crew[0].RoomId = 0;
        crew[0].DeploymentDate = own.Now;
        crew[1].AvailableDate = own.Now.AddDays(2);
        foreach (OvMainCharacter member in crew) own.Save(member);
        OvSystemMarker stray = own.All<OvSystemMarker>().First(static marker => marker.MarkerType == MarkerType.NPCShip);
        Sky.Complete(own, stray);
        return
        [
            "Your month of membership is over.", $"{challenge.Name} is over.", "Your laboratory has finished this: Second Hammer.",
            $"Back from the fleet and waiting beside the shop: {crew[0].CharacterName}.", $"{crew[1].CharacterName} has arrived",
            $"\"{stray.Title}\": it is still yours.", $"({question.MissionTitle})",
        ];
    }
}
