/*
 * Plays fleets with two or more players and checks that what one of them does reaches the state
 * and the screen of the others. A HomeVisit has a client in Game and its user in Player: Do and
 * Ask run code inside the client, while Player.Ask goes straight to a service path, behind the
 * client's back. News then reaches the client by a pushed message, by a heartbeat that the test
 * starts, or by letting the game run on. Checks on the screen therefore come after Run, Settle or
 * Await, which give the client time to catch up.
 */
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Social.Fleet.Members;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Tests.Social.Fleet;

public sealed class SharedFleetTests
{
    [Fact]
    public void A_member_hears_what_the_other_player_decides_and_nothing_more_once_they_are_out()
    {
        Player admiral = Player.AtHome(5);
        // A closed fleet makes JoinAlliance a mere request: the member stays outside until Decide
        // gives them a rank.
        admiral.Found($"Fleet {admiral.Id}", isOpen: false);
        int fleet = admiral.Get<OvUser>().AllianceId;
        HomeVisit member = new();
        List<string> heard = [];
        member.Do(() =>
        {
            // The handler is added before the connection is set up and stays until the end, so
            // heard gathers the messages of every channel and the later DoesNotContain checks
            // cover the whole time before them.
            PusherManager.Instance.eventReceivedDelegate += message => heard.Add(message.pusherMessage!.MessageString);
            PusherManager.Instance.SetupPusher();
            AllianceManager.Instance.JoinAlliance(null, fleet);
        });
        member.Game.Settle();
        // The admiral must not decide before the member listens on their own channel, or the news
        // of it could go out with nobody there to hear it.
        member.Game.Await(() => Hears(ChannelNames.OfUser(member.Player.Id)));
        // Said while the member only waits at the door, so it must never turn up in heard.
        admiral.Tell(ChannelNames.OfFleet(fleet), "Who is that at the door?");

        Decide(AllianceMembership.Ensign);
        member.Game.Await(() => member.Ask(static () => My.User.AllianceMembership) == AllianceMembership.Ensign);
        // The rank alone isn't enough to go on: a message sent to the fleet before its channel is
        // subscribed would be missed, and the wait for "Tea at four." would not end well.
        member.Game.Await(() => Hears(ChannelNames.OfFleet(fleet)));
        Assert.DoesNotContain("Who is that at the door?", heard);
        admiral.Tell(ChannelNames.OfFleet(fleet), "Tea at four.");
        member.Game.Await(() => heard.Contains("Tea at four."));

        Decide(AllianceMembership.None);
        member.Game.Await(() => member.Ask(static () => My.Fleet) == null);
        admiral.Tell(ChannelNames.OfFleet(fleet), "More cake for us.");
        // This is sent after the fleet's message and serves as a marker. Once it has come, the
        // earlier one would have come too; without it, the check below could pass merely because
        // nothing had had time to arrive.
        member.Player.Tell(null, "the end");
        member.Game.Await(() => heard.Contains("the end"));
        Assert.DoesNotContain("More cake for us.", heard);

        bool Hears(string channel) => member.Ask(() => PusherManager.Instance.IsSubscribed(channel));
        // Goes to the service as the admiral and expects no refusal, so a decision that isn't
        // accepted fails here and not in a later wait. Ensign lets the member in, None sends them
        // away.
        void Decide(AllianceMembership rank) =>
            Assert.Null(admiral.Ask("/AllianceService/SetMembership", ("userId", member.Player.Id), ("allianceMembership", rank))
                .Refusal());
    }

    [Fact]
    public void Whoever_waits_at_the_door_sees_who_is_let_in()
    {
        Player admiral = Player.AtHome(5), other = Player.AtHome(5);
        admiral.Found($"Fleet {admiral.Id}", isOpen: false);
        int fleet = admiral.Get<OvUser>().AllianceId;
        HomeVisit candidate = new();
        candidate.Do(() => AllianceManager.Instance.JoinAlliance(null, fleet));
        candidate.Game.Settle(1);
        candidate.Game.ShowPanel("AllianceMenuPanel");
        candidate.Game.Settle(1);
        // Only the admiral counts here: the candidate who is looking at the panel isn't a member
        // yet.
        Assert.Equal("1/100", candidate.Game.TextOf("membersText"));
        // The other player knocks and is let in by two direct requests, which the candidate's
        // client has no part in. The count must go from 1 to 2 although the candidate still waits.
        other.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet));
        admiral.Ask("/AllianceService/SetMembership", ("userId", other.Id), ("allianceMembership", AllianceMembership.Ensign));
        // The test itself calls neither SetupPusher nor CheckHeartbeat here, so the panel has to
        // learn of the change by what the client does while it runs.
        candidate.Game.Run(20);
        candidate.Game.Settle(1);
        Assert.Equal("2/100", candidate.Game.TextOf("membersText"));
    }

    [Fact]
    public void An_admiral_whose_successor_has_just_left_keeps_the_command()
    {
        // The fleet is founded without isOpen: false, so whoever joins is a member at once and
        // needs no decision.
        HomeVisit admiral = new(prepare: static player => player.Found($"Fleet {player.Id}"));
        Player successor = Player.AtHome(5);
        successor.Ask("/AllianceService/JoinAlliance", ("allianceId", admiral.Player.Get<OvUser>().AllianceId));
        successor.Ask("/UserService/HeartBeat4");
        admiral.Ask(static () => AllianceMenuPanel.Open());
        admiral.Game.Settle();
        Assert.True(admiral.Ask(static () => My.Fleet!.Ranking) > 0);
        // This record is taken while the successor is still in the fleet. The panel keeps working
        // with it after they have left, which is the case under test.
        OvUser chosen = successor.Get<OvUser>();
        admiral.Do(() =>
            admiral.Game.Stage.Find<MemberOptions>()!.OpenMembersOptionsPanel(chosen, My.Fleet!));
        admiral.Game.Run(1);
        admiral.Game.Click("founderButton");
        admiral.Game.Run(4);
        // The successor leaves between the question and its confirmation. Any earlier, and the
        // panel might not offer the command; any later, and the handover would have gone through.
        successor.Ask("/AllianceService/LeaveAlliance");
        admiral.Game.Click("okButton");
        admiral.Game.Run(2);
        admiral.Game.Settle();
        Assert.Equal("This captain isn't in your fleet.", admiral.Game.TextOf("AlertPanel(Clone)/message"));
        // The refusal must leave no trace: the admiral's rank in the client has to be what it was
        // before the click.
        Assert.Equal(AllianceMembership.FleetAdmiral, admiral.Ask(static () => My.User.AllianceMembership));
    }

    [Fact]
    public void An_admiral_whose_successor_has_just_left_reads_that_the_fleet_ends_with_them()
    {
        HomeVisit admiral = new(prepare: static player => player.Found($"Fleet {player.Id}"));
        Player successor = Player.AtHome(5);
        successor.Ask("/AllianceService/JoinAlliance", ("allianceId", admiral.Player.Get<OvUser>().AllianceId));
        admiral.Game.ShowPanel("AllianceMenuPanel");
        admiral.Game.Settle(1);
        // With a second member in the fleet the question names a successor. It stays open, so that
        // okButton below confirms a text that is no longer true.
        Assert.Contains("will be its Fleet Admiral.", AskToLeave());
        successor.Ask("/AllianceService/LeaveAlliance");
        admiral.Game.Click("okButton");
        admiral.Game.Run(2);
        // The admiral agreed to hand the fleet on, not to end it, so the outdated answer is turned
        // down and the fleet still stands for the second question.
        Assert.Equal("That has changed meanwhile.", admiral.Game.TextOf("AlertPanel(Clone)/message"));
        admiral.Game.Click("AlertPanel(Clone)/button");
        admiral.Game.Run(2);
        Assert.Contains("The Fleet will disband", AskToLeave());
        admiral.Game.Click("okButton");
        admiral.Game.Run(2);
        Assert.Null(admiral.Ask(static () => My.Fleet));

        // Leaves the question open for the caller to answer with okButton.
        string AskToLeave()
        {
            admiral.Game.Click("leaveButton");
            admiral.Game.Run(4);
            return admiral.Game.TextOf("OptionPanel(Clone)/content");
        }
    }

    [Fact]
    public void An_open_fleet_follows_who_knocks_and_who_leaves()
    {
        HomeVisit admiral = new(prepare: static player => player.Found($"Fleet {player.Id}"));
        int fleet = admiral.Player.Get<OvUser>().AllianceId;
        admiral.Do(static () => PusherManager.Instance.SetupPusher());
        // The guest may only knock once the admiral's client listens to the fleet, or the first
        // count would never be pushed to it.
        admiral.Game.Await(() => admiral.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfFleet(fleet))));
        admiral.Game.ShowPanel("AllianceMenuPanel");
        admiral.Game.Settle(1);
        Assert.Equal("1/100", admiral.Game.TextOf("membersText"));

        Player guest = Player.AtHome(5);
        guest.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet));
        admiral.Game.Await(() => admiral.Game.TextOf("membersText") == "2/100");
        guest.Ask("/AllianceService/LeaveAlliance");
        admiral.Game.Await(() => admiral.Game.TextOf("membersText") == "1/100");

        // What isn't heard comes with the next heartbeat.
        admiral.Do(static () => PusherManager.Instance.eventReceivedDelegate = null);
        // The handler that reacts to pushed messages has been taken away, so the count can reach 2
        // only by the heartbeat in Beat.
        guest.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet));
        Beat();
        Assert.Equal("2/100", admiral.Game.TextOf("membersText"));
        Assert.True(admiral.Game.IsShown("AllianceMenuPanel(Clone)/starbaseButton"));
        // Hands the command to the guest behind the client's back. The button that was shown to
        // the admiral must be gone after the next heartbeat.
        admiral.Player.Ask("/AllianceService/SetMembership", ("userId", guest.Id), ("allianceMembership", AllianceMembership.FleetAdmiral));
        Beat();
        Assert.False(admiral.Game.IsShown("AllianceMenuPanel(Clone)/starbaseButton"));
        guest.Do(static own => own.WinStars(7));
        Beat();
        // Looks at the records behind the rows, not at their text: one of them must carry the 7
        // stars the guest has just won.
        admiral.Do(() => Assert.Contains(admiral.Game.Stage.FindAll<AllianceMenuMembersSelection>(),
            static row => row.Record.User.AllianceScore == 7));

        // Starts a heartbeat in the admiral's client, then gives the answer and the open panel
        // time to follow.
        void Beat()
        {
            admiral.Do(static () => HeartbeatManager.Instance.CheckHeartbeat(null));
            admiral.Game.Run(2);
            admiral.Game.Settle(1);
        }
    }

    [Fact]
    public void A_fleets_list_goes_on_while_a_member_is_chosen_and_who_leaves_reads_what_becomes_of_it()
    {
        HomeVisit admiral = new(prepare: static player => player.Found($"Fleet {player.Id}"));
        int fleet = admiral.Player.Get<OvUser>().AllianceId;
        admiral.Do(static () => PusherManager.Instance.SetupPusher());
        admiral.Game.Await(() => admiral.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfFleet(fleet))));
        Player heir = Join(), guest = Player.AtHome(5);
        // These 2 ridudiv come back at the end, in the question that tells what is lost with the
        // fleet.
        admiral.Do(static () => AllianceManager.Instance.DonateRidudivToAlliance(2, null));
        admiral.Game.Settle(1);
        admiral.Game.ShowPanel("AllianceMenuPanel");
        admiral.Game.Settle(1);
        // The heir is chosen before the guest knocks, so the list has to take in a third row while
        // a choice is held. Selected must still be the heir afterwards.
        admiral.Do(() => admiral.Game.Stage.Find<MemberOptions>()!.OpenMembersOptionsPanel(heir.Get<OvUser>(), My.Fleet!));
        guest.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet));
        admiral.Game.Await(() => admiral.Game.TextOf("membersText") == "3/100");
        // The count and the rows are awaited apart, since a right number in the text doesn't prove
        // that the list has been filled again.
        admiral.Game.Await(() => Rows() == 3);
        Assert.Equal(heir.Id, admiral.Game.Stage.Find<MemberOptions>()!.Selected?.Id);

        guest.Ask("/AllianceService/LeaveAlliance");
        admiral.Game.Await(() => Rows() == 2);
        Assert.Contains($"{heir.Get<OvUser>().Name} will be its Fleet Admiral.", AskToLeave());
        // Somebody who only waits at the door doesn't keep it going.
        heir.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.Candidate);
        admiral.Player.Do(static own => own.WinStars(0));
        // Asks again and again until the client knows of the heir's new rank. That works only
        // because AskToLeave closes its question each time.
        admiral.Game.Await(() => AskToLeave().Contains("The Fleet will disband", StringComparison.Ordinal));
        Assert.EndsWith("What it has is lost with it: 2 Ridudiv", AskToLeave());
        // The helper would answer no, so the question is opened by hand this time and then
        // confirmed.
        admiral.Game.Click("leaveButton");
        admiral.Game.Run(4);
        admiral.Game.Click("okButton");
        admiral.Game.Run(3);
        Assert.Null(admiral.Ask(static () => My.Fleet));
        Assert.False(admiral.Game.IsShown("AlertPanel(Clone)"));
        // The end of the fleet must also free those who were only candidates: the heir's
        // AllianceId goes back to 0.
        Assert.Equal(0, heir.Get<OvUser>().AllianceId);

        // Counts only rows that are shown, as FindAll also gives those that aren't.
        int Rows() => admiral.Game.Stage.FindAll<AllianceMenuMembersSelection>().Count(static row => row.Object.IsShown);
        Player Join()
        {
            Player captain = Player.AtHome(5);
            captain.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet));
            return captain;
        }
        // Reads the question and declines it, so it can be called repeatedly without leaving the
        // fleet.
        string AskToLeave()
        {
            admiral.Game.Click("leaveButton");
            admiral.Game.Run(0.5f);
            string question = admiral.Game.TextOf("OptionPanel(Clone)/content");
            admiral.Game.Click("noButton");
            admiral.Game.Run(1);
            return question;
        }
    }

    [Fact]
    public void Two_leaders_who_change_the_rules_at_once_both_have_their_way()
    {
        HomeVisit admiral = new(prepare: static player => player.Found($"Fleet {player.Id}"));
        int fleet = admiral.Player.Get<OvUser>().AllianceId;
        admiral.Game.ShowPanel("AllianceMenuPanel");
        admiral.Game.Settle(1);
        // The editor is opened before the rules change, so its fields begin with the old values.
        admiral.Game.Click("editFleetButton");
        admiral.Game.Run(0.5f);
        // Plays the second leader by saving three rules straight into the world while the editor
        // is open.
        admiral.Player.Do(own =>
        {
            OvAlliance rules = own.World.Get<OvAlliance>(fleet);
            (rules.RequiresApproval, rules.AllianceDescription, rules.MinScoreContribution) = (true, "Tea at four.", 7);
            own.World.Save(rules);
        });
        // Lets the client learn of the other leader's rules in the middle of the editing.
        admiral.Do(static () => HeartbeatManager.Instance.CheckHeartbeat(null));
        admiral.Game.Run(2);
        // A negative limit must be refused with an alert, and the editor must stay usable for the
        // second try with 5.
        admiral.Game.Named("minTrophyField").Get<TextField>()!.Value = "-5";
        admiral.Game.Click("updateButton");
        admiral.Game.Settle(1);
        Assert.Equal("Nobody can have less than nothing.", admiral.Game.TextOf("AlertPanel(Clone)/message"));
        admiral.Game.Click("AlertPanel(Clone)/button");
        admiral.Game.Run(0.5f);
        admiral.Game.Named("minTrophyField").Get<TextField>()!.Value = "5";
        admiral.Game.Click("updateButton");
        admiral.Game.Settle(1);
        OvAlliance kept = admiral.Player.See(own => own.World.Get<OvAlliance>(fleet));
        // Three values come from the other leader and only the 5 from this one. An editor that
        // sent back all it was opened with would undo the first three.
        Assert.Equal((true, "Tea at four.", 7, 5),
            (kept.RequiresApproval, kept.AllianceDescription, kept.MinScoreContribution, kept.MinTrophyRequired));
    }

    [Fact]
    public void Whoever_gives_something_reads_of_it_in_the_fleet_s_channel_even_if_no_notice_comes()
    {
        HomeVisit admiral = new(prepare: static player =>
        {
            player.Found($"Fleet {player.Id}");
            // Gives the player enough credits to donate 7 ridudiv.
            player.Change<OvUser>(static user => user.Credits = 100);
        });
        admiral.Do(static () => AllianceManager.Instance.DonateRidudivToAlliance(7, null));
        admiral.Game.Settle(1);
        // SetupPusher isn't called in this test, so the line must get into the client's messages
        // without a pushed notice.
        Assert.Contains(admiral.Ask(static () => MessageManager.Instance.allianceMessageDict.Values.ToArray()),
            static line => line.MessageString == "Has given the fleet 7 ridudiv.");
    }

    [Fact]
    public void A_player_who_missed_their_dismissal_learns_of_it_with_the_next_heartbeat_and_reads_who_has_sent_them_away()
    {
        Player admiral = Player.AtHome(5);
        admiral.Found($"Fleet {admiral.Id}");
        int fleet = admiral.Get<OvUser>().AllianceId;
        HomeVisit member = new();
        // Joins by the service and not by the client, which therefore knows of no fleet until the
        // first Beat.
        member.Player.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet));
        Beat();
        Assert.Equal(fleet, member.Ask(static () => My.Fleet?.AllianceId));
        admiral.Do(own =>
        {
            OvAlliance rules = own.World.Get<OvAlliance>(fleet);
            rules.MinTrophyRequired = 7;
            own.World.Save(rules);
        });
        // The second heartbeat must bring changed rules of a fleet the client already knows, not
        // only a change of fleet.
        Beat();
        Assert.Equal(7, member.Ask(static () => My.Fleet?.MinTrophyRequired));
        admiral.Ask("/AllianceService/SetMembership", ("userId", member.Player.Id), ("allianceMembership", AllianceMembership.None));
        Beat();
        Assert.Null(member.Ask(static () => My.Fleet));
        // The letter must be in the inbox with the same heartbeat, marked as a reward and
        // beginning with the admiral's name.
        Assert.Contains(member.Ask(static () => MessageManager.Instance.inboxMessageDict.Values.ToArray()),
            letter => letter.IsReward && letter.MessageString.StartsWith(admiral.Get<OvUser>().Name, StringComparison.Ordinal));

        // Starts one heartbeat and lets its answer arrive. Each change above is followed by one
        // call, so each check belongs to a single heartbeat.
        void Beat()
        {
            member.Do(static () => HeartbeatManager.Instance.CheckHeartbeat(null));
            member.Game.Run(2);
        }
    }
}
