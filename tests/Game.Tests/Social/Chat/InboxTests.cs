using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Social.Chat;

public sealed class InboxTests
{
    private readonly HomeVisit visit = new(prepare: static player => player.Do(static own =>
    {
        Inbox.Tell(own, $"An old story.");
        OvMessage old = own.All<OvMessage>().Single();
        old.MessageDate = own.Now.AddMonths(-5);
        own.Save(old);
        Inbox.Deliver(own, $"Gas for you, and something nice.", "gas:100|ridudiv:7");
        OvMessage gift = own.All<OvMessage>().Single(static letter => letter.ActivityType == ActivityType.Reward);
        gift.MessageDate = own.Now.AddDays(-36);
        own.Save(gift);
        Inbox.Tell(own, $"The harbor is wet today.");
    }));

    private Bench Game => visit.Game;
    private OvMessage[] Kept => [.. visit.Player.All<OvMessage>().Where(static letter => letter.MessageType == MessageType.System)];

    [Fact]
    public void Letters_can_be_read_again_until_the_player_puts_them_away()
    {
        Assert.Equal("2", Game.TextOf("newMessagesText"));
        Assert.True(visit.Ask(static () => MessageManager.Instance.DoseUserHaveRewardMessages()));
        // The red numbers lead there, too: at the button, and at the tab.
        Game.ClickThrough("newMessagesIcon", "newMessageIcon");
        Assert.Equal(["The harbor is wet today.", "Gas for you, and something nice."], Texts());
        Assert.Equal(["<1m", "5w"], Texts(static letter => letter.timeText!));
        Game.ClickThrough("inboxCollectButton");
        Assert.Equal(["Gas for you, and something nice."], Texts());
        Assert.Equal([ActivityType.Reward, ActivityType.Actioned], Kept.Select(static letter => letter.ActivityType));
        visit.Do(() =>
        {
            MessageManager.Instance.Retire();
            ChatMenuPanel.Shown!.CloseMenu();
        });
        Game.Run(0.6f);
        Open();
        Assert.Equal(["Gas for you, and something nice."], Texts());
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void What_keeps_finding_no_place_is_one_letter_and_all_news_goes_at_once()
    {
        visit.Player.Do(static own =>
        {
            Inbox.Tell(own, $"It is still wet.");
            own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity), Rest.Comes);
            for (int rock = 0; rock < 3; rock++) own.Grant("mineral:700|item:5", Rest.Waits($"A rock: your ship had no place for this."));
        });
        Open();
        Game.Run(1);
        Assert.Equal(4, Texts().Length);
        Game.ClickThrough("dismissAllButton");
        Assert.Equal(["A rock: your ship had no place for this.", "Gas for you, and something nice."], Texts());
        Assert.Equal(2100, Kept[^1].ActivityArgumentResourceGroup.Single().quantity);
        Assert.False(Game.IsShown("dismissAllButton"));
    }

    [Fact]
    public void A_gift_is_taken_once_and_what_finds_no_place_stays_in_its_letter()
    {
        int money = visit.Player.Get<OvUser>().Credits;
        int capacity = visit.Ask(() => My.Ship.GasCapacity);
        SetGas(capacity);
        Open();
        Game.ClickThrough("inboxCollectButton", "inboxCollectButton");
        Assert.Equal((money + 7, money + 7), (visit.Player.Get<OvUser>().Credits, visit.Ridudiv));
        Assert.Equal((CurrencyType.Gas, CurrencyType.Ridudiv),
            (Kept[0].ActivityArgumentResourceGroup.Single().resourceType, Kept[0].ArgumentResourceGroup.Single().resourceType));

        SetGas(50);
        Game.ClickThrough("inboxCollectButton");
        Assert.Equal("Collected!", Game.TextOf("inboxCollectButtonText"));
        Assert.Equal(150, visit.Ask(() => My.Ship.TotalGas));
        Assert.NotNull(visit.Player.Ask("/MessageService/CollectReward2", ("messageId", Kept[0].MessageId)).Refusal());
        Assert.Equal((150, money + 7), (visit.Player.See(static own => own.Ship.TotalGas), visit.Player.Get<OvUser>().Credits));
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_gift_that_was_taken_in_the_middle_of_a_story_is_not_offered_again()
    {
        visit.Do(static () => BattleManager.Instance.currentBattle = new());
        Open();
        Game.ClickThrough("inboxCollectButton", "inboxCollectButton");
        Assert.Equal("Collected!", Game.TextOf("inboxCollectButtonText"));
    }

    [Fact]
    public void Older_letters_come_into_view_below_a_line()
    {
        visit.Player.Do(static own =>
        {
            for (int i = 0; i < 30; i++) Inbox.Tell(own, $"Letter {i}.");
        });
        visit.Do(static () => MessageManager.Instance.Retire());
        Open();
        Assert.False(Game.IsShown("InboxLine(Clone)"));
        Game.Click("loadMoreButton");
        Game.Run(1);
        Assert.True(Game.IsShown("InboxLine(Clone)"));
        Assert.Equal(["The harbor is wet today.", "Gas for you, and something nice."], Texts()[^2..]);
        Assert.Equal("No more messages.", Game.TextOf("loadMoreButton"));
    }

    [Fact]
    public void News_that_no_game_has_shown_yet_outlives_other_letters_until_one_has()
    {
        Player player = Player.AtHome(3);
        player.Do(static own => Inbox.TellAtOnce(own, $"The roof was wet."));
        // Whoever puts it away needs no note.
        player.Ask("/MessageService/ActionMessage", ("messageId", player.All<OvMessage>().Single().MessageId));
        player.Do(static own => Inbox.TellAtOnce(own, $"The roof is dry."));
        player.Clock.Move(TimeSpan.FromDays(150));
        // They have read what they were welcomed with.
        player.ComeBack();
        player.Ask("/UserService/ConfirmGreeting");
        Bench game = player.Start();
        game.RunUntil(() => game.Stage.FindAll<InboxChatCell>().Any(static note => note.Record.MessageString == "The roof is dry."));
        game.Settle(1);
        player.Ask("/MessageService/ListSystemMessagesForUser3", ("fromMessageId", 0), ("take", 9));
        Assert.DoesNotContain(player.All<OvMessage>(), static letter => letter.MessageString.Contains("roof"));
    }

    [Fact]
    public void Older_letters_that_could_not_be_fetched_can_be_asked_for_again()
    {
        using RestartingServer server = new();
        HomeVisit own = new(server: server, prepare: static player => player.Do(static own => Inbox.Tell(own, $"It is still wet.")));
        own.Do(static () => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Inbox, playSound: false));
        own.Game.Run(1);
        server.Refuses = static path => path.Contains("ListSystemMessages", StringComparison.Ordinal);
        own.Game.ClickThrough("loadMoreButton", "AlertPanel(Clone)/button");
        Assert.Equal("Load More...", own.Game.TextOf("loadMoreButton"));
        server.Refuses = static _ => false;
        own.Game.ClickThrough("loadMoreButton");
        Assert.Equal("No more messages.", own.Game.TextOf("loadMoreButton"));
    }

    [Fact]
    public void The_newest_letter_is_in_view_when_the_player_comes_back_and_when_it_arrives()
    {
        visit.Player.Do(static own =>
        {
            for (int i = 0; i < 20; i++) Inbox.Tell(own, $"Letter {i}.");
        });
        visit.Do(static () => MessageManager.Instance.Retire());
        Open();
        ReadOldest();
        visit.Do(static () => ChatMenuPanel.Shown!.ShowTab((int)ChatMenuTab.Friends, playSound: false));
        Game.Run(0.2f);
        Open();
        Assert.Equal("Letter 19.", Texts()[0]);

        ReadOldest();
        visit.Do(() => Game.Stage.FindAll<InboxChatCell>().Single(static cell =>
            cell.Object.IsShown && cell.Record.ActivityType == ActivityType.Reward).ClaimButtonPressed());
        Game.Run(1);
        Assert.Equal("Collected!", Texts(static letter => letter.inboxCollectButtonText)[^1]);
        visit.Player.Do(static own => Inbox.Tell(own, $"The last one."));
        visit.Do(() => MessageManager.Instance.AddNewMessage(Kept[^1], isPusher: true));
        Game.Run(1);
        Assert.Equal("The last one.", Texts()[0]);

        void ReadOldest()
        {
            visit.Do(() => Game.Stage.Find<InboxChatTab>()!.inboxListContainer.JumpTo(100));
            Game.Run(0.2f);
            Assert.Equal("Gas for you, and something nice.", Texts()[^1]);
            Assert.DoesNotContain("Letter 19.", Texts());
        }
    }

    /// <summary>The month has ended while the captain played on.</summary>
    [Fact]
    public void A_tournaments_prize_is_taken_from_the_inbox_like_any_other()
    {
        int points = visit.Player.Get<OvUser>().Points;
        visit.Player.Do(static own =>
        {
            foreach (OvMessage letter in own.All<OvMessage>()) own.Delete(letter);
            own.Save(new OvMessage
            {
                MessageType = MessageType.Tournament, ActivityType = ActivityType.Reward, ActivityArgument = "points:3",
                Argument = """{"divisionDesignId":"1","rank":"1"}""", MessageDate = own.Now,
            });
        });
        visit.Do(() =>
        {
            MessageManager.Instance.Retire();
            MessageManager.Instance.AddNewMessage(visit.Player.All<OvMessage>().Single(), isPusher: true);
        });
        Open();
        Assert.True(Game.IsShown("InboxGift(Clone)"));
        Game.ClickThrough("inboxCollectButton");
        Assert.Equal(("Collected!", points + 3), (Game.TextOf("inboxCollectButtonText"), visit.Player.Get<OvUser>().Points));
        Assert.False(visit.Ask(static () => MessageManager.Instance.DoesUserHaveImportantMessage()));
    }

    [Fact]
    public void Somebody_for_whom_there_is_no_bunk_stays_in_their_letter()
    {
        visit.Player.Do(static own =>
        {
            OvResourceGroup newcomer = new(CurrencyType.Character, 1, own.Ship.Characters[1].CharacterDesignId);
            while (own.HasPlaceFor(newcomer)) own.Receive(newcomer, Rest.Comes);
            foreach (OvMessage letter in own.All<OvMessage>()) own.Delete(letter);
            Inbox.Deliver(own, $"Somebody would like to join you.", OvResourceGroup.Write([newcomer]));
        });
        visit.Do(() => MessageManager.Instance.Retire());
        Open();
        Game.ClickThrough("inboxCollectButton", "AlertPanel(Clone)/button");
        Assert.Equal(("Collect", ActivityType.Reward), (Game.TextOf("inboxCollectButtonText"), Kept.Single().ActivityType));
    }

    [Fact]
    public void A_gift_is_taken_from_its_note_too_which_waits_for_it()
    {
        int money = visit.Player.Get<OvUser>().Credits;
        visit.Do(() =>
            AlertController.ShowNotification(MessageManager.Instance.inboxMessageDict.Values.Single(static letter =>
                letter.ActivityType == ActivityType.Reward)));
        Game.Run(0.6f);
        Game.ClickThrough("toastButton");
        Assert.Equal((money + 7, ActivityType.RewardCollected),
            (visit.Player.Get<OvUser>().Credits, Kept.Single(static letter => letter.Argument.Length > 0).ActivityType));
        Game.Run(5);
        Assert.False(Game.IsShown("toastButton"));
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    /// <summary>One that stays would let no other come.</summary>
    [Fact]
    public void A_note_goes_also_when_its_time_ends_while_its_gift_is_taken_in_the_inbox()
    {
        OvMessage gift = visit.Ask(static () => MessageManager.Instance.inboxMessageDict.Values.Single(static letter =>
            letter.ActivityType == ActivityType.Reward));
        visit.Do(() => AlertController.ShowNotification(gift));
        Game.Run(1);
        Game.WaitsForAnswers = false;
        using (visit.Player.HoldAnswers())
        {
            visit.Do(() => MessageManager.Instance.BeginInboxClaim(gift, null));
            Game.Run(5);
            Assert.True(Game.IsShown("toastButton"));
        }
        Game.WaitsForAnswers = true;
        Game.Settle(2);
        Assert.False(Game.IsShown("toastButton"));
    }

    [Fact]
    public void News_is_read_one_after_the_other_and_none_beneath_what_covers_the_screen()
    {
        visit.Player.Do(static own =>
        {
            for (int i = 0; i < 3; i++) Inbox.TellAtOnce(own, $"News {i}.");
        });
        visit.Do(static () => AlertController.ShowRewardsAlert("", "", []));
        foreach (OvMessage news in Unread()) visit.Do(() => MessageManager.Instance.AddNewMessage(news, isPusher: true));
        Game.Run(5);
        Assert.Equal(3, Unread().Length);
        visit.Do(AlertController.HideRewardsAlert);
        Game.Run(2);
        // What greets the player waits for them, too, but not for all.
        visit.Do(static () => VisitQueue.Instance!.Add(static () => AlertController.ShowRewardsAlert("", "", [])));
        Game.Run(1);
        Assert.False(visit.Ask(static () => AlertController.CoversScreen));
        Game.Run(5);
        Assert.True(visit.Ask(static () => AlertController.CoversScreen));
        Assert.Equal(["News 1.", "News 2."], Unread().Select(static news => news.MessageString));
        visit.Do(AlertController.HideRewardsAlert);
        Game.Run(10);
        Assert.Empty(Unread());

        OvMessage[] Unread() => [.. Kept.Where(static letter => letter.IsUnread)];
    }

    [Fact]
    public void A_note_goes_when_another_letter_has_taken_the_place_of_its_own()
    {
        OvMessage[] letters = visit.Ask(static () => MessageManager.Instance.inboxMessageDict.Values.ToArray());
        foreach (OvMessage letter in letters) visit.Do(() => AlertController.ShowNotification(letter));
        Game.Run(0.6f);
        Assert.True(Game.IsShown("toastButton"));
        foreach (OvMessage letter in letters) visit.Do(() => MessageManager.Instance.Forget(letter.MessageId));
        Game.Run(2);
        Assert.False(Game.IsShown("toastButton"));
    }

    [Fact]
    public void Notes_go_with_their_captain()
    {
        OvMessage letter = visit.Ask(static () => MessageManager.Instance.inboxMessageDict.Values.First());
        visit.Do(Tell);
        visit.Do(Tell);
        Game.Run(0.6f);
        Assert.True(Game.IsShown("toastButton"));
        visit.Do(static () => GameController.ReloadGame());
        Game.RunUntil(() => Game.Stage.Scenes.Active.Name == nameof(GameSceneName.LoadingScene), 20);
        Assert.False(Game.IsShown("toastButton"));

        void Tell() => AlertController.ShowNotification(letter);
    }

    private void SetGas(int amount)
    {
        visit.Player.See(own =>
        {
            OvMainItem stack = own.Ship.OvMainItems.First(static item => item.ItemDesign?.ItemType == ItemType.Gas);
            stack.Quantity = amount;
            return own.Save(stack);
        });
        visit.Do(() => My.Ship.TotalGas = amount);
    }

    private void Open()
    {
        visit.Do(() => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Inbox, playSound: false));
        Game.Run(1);
    }

    private string[] Texts() => Texts(static letter => letter.messageText);

    private string[] Texts(Func<InboxChatCell, Text> part) => visit.Ask(() =>
        Game.Stage.Find<InboxChatTab>()!.Object.GetAllBelow<InboxChatCell>()
        .Where(static cell => cell.Object.IsShown).OrderByDescending(static cell => cell.Object.Box.Position.Y)
        .Select(cell => part(cell).Value).ToArray());
}
