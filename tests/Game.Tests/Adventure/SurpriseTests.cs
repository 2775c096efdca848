using Orvane.Game.Adventure.Story;
using Orvane.Game.Social.Chat;

namespace Orvane.Game.Tests.Adventure;

public sealed class SurpriseTests
{
    private const int KnockKnock = 951;

    [Fact]
    public void About_once_a_week_somebody_else_is_at_the_door()
    {
        // Chance follows from the day and the captain's number, which is the same on a server of their own.
        using RestartingServer server = new();
        Player player = Player.AtHome(shipLevel: 3, server);
        player.ExpectVisitors();
        List<DateTime> visits = [player.Now];
        List<string> visitors = [];
        for (int day = 0; day < 100; day++, player.Clock.Move(TimeSpan.FromDays(1)))
        {
            player.Ask("/MessageService/ListImportantMessagesForUser");
            if (Waiting(player) is not { } visit) continue;
            visits.Add(visit.MessageDate);
            visitors.Add(visit.Argument);
            visit.ActivityType = ActivityType.Actioned;
            player.Save(visit);
        }
        Assert.InRange(visits.Count, 8, 20);
        Assert.All(visits.Zip(visits.Skip(1)), static pair => Assert.True(pair.Second - pair.First >= TimeSpan.FromDays(4)));
        Assert.Distinct(visitors.Take(8));
    }

    [Fact]
    public void A_visitor_who_was_sent_away_comes_at_each_start_and_waits_in_the_inbox_until_they_are_answered()
    {
        Player player = Player.AtHome(shipLevel: 5);
        player.ExpectVisitors();
        while (Waiting(player) == null)
        {
            player.Clock.Move(TimeSpan.FromDays(1));
            player.Ask("/MessageService/ListImportantMessagesForUser");
        }
        OvMessage caller = Waiting(player)!;
        caller.Argument = $"{KnockKnock}";
        player.Save(caller);
        OpenTheDoor(player.Start());
        Assert.NotNull(Waiting(player));
        Bench game = player.Start();
        OpenTheDoor(game);
        game.Click("cancelButton");
        game.Run(20);
        game.PutGiftAside();
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        game.Do(static () => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Inbox, playSound: false));
        game.Run(1);
        game.Click("inboxCollectButton");
        game.Run(20);
        Assert.Equal("StoryScene", game.Stage.Scenes.Active.Name);
        // The first choice of this one leads to a fight.
        for (int taps = 0; taps < 40 && game.Stage.Scenes.Active.Name == "StoryScene"; taps++)
        {
            string next = game.IsShown("continueButton") ? "continueButton" : "storyTapButton";
            game.Click(game.Stage.Find<StorySelection>()?.Object.Name ?? next);
            game.Run(1);
        }
        // Whoever only looks at the opponent finds the visitor there when they come back.
        Assert.NotNull(Waiting(player));
        player.Ask("/BattleService/AcceptBattle4", ("battleId", player.All<OvBattle>()[^1].BattleId));
        Assert.Null(Waiting(player));
    }

    private static void OpenTheDoor(Bench game)
    {
        game.Run(20);
        Assert.True(game.IsShown("missionTitle"));
        while (game.Stage.Scenes.Active.Name == "TournamentRewardScene")
        {
            game.Click("continueButton");
            game.Run(20);
        }
        Assert.Equal("StoryScene", game.Stage.Scenes.Active.Name);
    }

    private static OvMessage? Waiting(Player player) =>
        player.All<OvMessage>()
            .Find(static message => message is { MessageType: MessageType.Mission, ActivityType: not ActivityType.Actioned });
}
