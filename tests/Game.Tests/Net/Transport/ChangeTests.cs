using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Friends;
using Orvane.Model.Rules.Requests;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Net.Transport;

/// <summary>A game has what the server has, whatever it has missed.</summary>
[TakesLong]
public sealed class ChangeTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Two_games_hold_what_the_server_holds_although_notices_are_lost_doubled_and_late(int seed)
    {
        Random dice = new(seed);
        Player[] players = [Equip(), Equip()];
        players[0].Found($"Fleet {players[0].Id}");
        players[1].Ask("/AllianceService/JoinAlliance", ("allianceId", players[0].Get<OvUser>().AllianceId));
        players[1].Ask("/UserService/AddFriend2", ("friendUserId", players[0].Id));
        players[0].Ask("/UserService/AcceptFriendRequest", ("friendUserId", players[1].Id));
        Bench[] games = [.. players.Select(player => Listen(player, dice))];
        for (int step = 0; step < 60; step++)
        {
            int one = dice.Next(2), other = players[1 - one].Id;
            if (dice.Next(2) == 0) players[one].Do(own => Fate.Strike(own, dice));
            else games[one].Do(() =>
            {
                string line = $"{step} bottles of air";
                switch (dice.Next(4))
                {
                    case 0: Give(dice, other); break;
                    case 1: MessageManager.Instance.sendPrivateMessage(line, other); break;
                    case 2: MessageManager.Instance.sendMessageToChannel(ChannelNames.Global, line); break;
                    default: MessageManager.Instance.sendAllianceMessage(line, My.User.AllianceId); break;
                }
            });
            // Some answers overtake others.
            games[one].WaitsForAnswers = dice.Next(2) == 0;
            if (dice.Next(4) == 0) games[one].Run(0.1f);
            games[one].WaitsForAnswers = true;
        }
        // What one of them has just asked for is news to the other.
        foreach (Bench game in games) game.Settle();
        string[] said = [.. players[0].Ask("/MessageService/ListMessagesForChannelKey",
            ("channelKey", ChannelNames.OfFleet(players[0].Get<OvUser>().AllianceId))).Descendants("Message")
            .Select(static line => (string)line.Attribute("Message")!)
            .Where(static line => line.EndsWith("of air", StringComparison.Ordinal))];
        foreach ((Player player, Bench game) in players.Zip(games))
        {
            AssertEqual(game, player);
            string[] read = [.. game.Stage.FindAll<Text>().ToArray().Where(text => text.Object.IsShown && said.Contains(text.Value))
                .OrderByDescending(static text => text.Box.WorldPosition.Y).Select(static text => text.Value)];
            Assert.NotEmpty(read);
            Assert.Equal(said.TakeLast(read.Length), read);
        }

        static Player Equip()
        {
            Player player = Player.AtHome(shipLevel: 5);
            player.Do(static own => own.Save(new OvMainItem
            {
                ItemDesignId = own.World.Tables.All<ItemDesign>()
                    .First(static design => (design.Flags & (int)ItemDesignFlagType.Giftable) != 0).ItemDesignId,
                Quantity = 50,
                ShipId = own.Ship.ShipId,
            }));
            return player;
        }

        static Bench Listen(Player player, Random dice)
        {
            Bench game = player.PlayAboard();
            game.Do(static () => PusherManager.Instance.SetupPusher());
            BadLine.Give(game, dice);
            game.Show("MainScene");
            game.Await(() => game.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(player.Id))));
            game.ShowPanel("ChatMenuPanel");
            game.Do(static () => GameRun.Current.Stage.Find<ChatMenuPanel>()!.ShowTab((int)ChatMenuTab.Alliance, playSound: false));
            game.Settle(1);
            return game;
        }

        static void Give(Random dice, int other)
        {
            OvItem[] gifts = [.. My.Ship.Items.Where(static item =>
                item.Quantity > 0 && ((item.ItemDesign?.Flags ?? 0) & (int)ItemDesignFlagType.Giftable) != 0)];
            OvItem gift = gifts[dice.Next(gifts.Length)];
            ItemManager.Instance.GiftItem(gift.ItemId, other, ended =>
            {
                if (ended.Succeeded) gift.Quantity--;
            });
        }
    }

    [Fact]
    public void A_reply_brings_all_that_its_answer_has_changed_although_it_does_not_name_it()
    {
        using RestartingServer server = new(others: typeof(ChangingAnswers).Assembly);
        Player player = Player.AtHome(shipLevel: 5, server);
        player.Found($"Fleet {player.Id}");
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        // Nobody needs to ask once more.
        server.Refuses = static path => path.EndsWith("/ListChanges", StringComparison.Ordinal);
        List<string> differing = [];
        for (int subject = 0; subject < ChangingAnswers.Subjects; subject++)
        {
            int chosen = subject;
            game.Do(() => Asker.Instance.Change(chosen));
            game.Settle(0.2f);
            differing.AddRange(new Books(game, player).Compare().Select(difference => $"{chosen}: {difference}"));
        }
        Assert.Empty(differing);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_has_asked_finds_in_the_game_what_the_answer_has_changed(bool isJson)
    {
        using RestartingServer server = new(isRegional: isJson, others: typeof(ChangingAnswers).Assembly);
        server.Refuses = static path => path.EndsWith("/ListChanges", StringComparison.Ordinal);
        Bench game = Player.AtHome(server: server).PlayAboard();
        game.Show("MainScene");
        int before = game.Ask(static () => My.User.Credits), heard = 0;
        game.Do(() => Asker.Instance.Earn(isJson, () => heard = My.User.Credits));
        game.Settle();
        Assert.Equal(before + ChangingAnswers.Earned, heard);
    }

    [Fact]
    public void What_the_player_sees_already_is_not_taken_back_by_the_answer_to_something_older()
    {
        using RestartingServer server = new(others: typeof(ChangingAnswers).Assembly);
        Player player = Player.AtHome(server: server);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        int before = game.Ask(static () => My.User.Credits), heard = 0;
        server.Loses = static path => path.EndsWith("/EarnInJson", StringComparison.Ordinal);
        game.Do(() =>
        {
            My.User.Credits += 2 * ChangingAnswers.Earned;
            Asker.Instance.Earn(isJson: false, () => heard = My.User.Credits);
            Asker.Instance.Earn(isJson: true, static () => { });
        });
        game.Await(() => heard > 0);
        Assert.Equal(before + 2 * ChangingAnswers.Earned, heard);
        server.Loses = static _ => false;
        AssertEqual(game, player);
        Assert.Equal(heard, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void What_the_player_sees_already_stays_although_its_own_answer_is_late()
    {
        using RestartingServer server = new(others: typeof(ChangingAnswers).Assembly);
        Player player = Player.AtHome(server: server);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        bool isLate = true;
        server.Holds = path => path.EndsWith("/EarnInJson", StringComparison.Ordinal) ? () => Volatile.Read(ref isLate) : null;
        int expected = game.Ask(static () => My.User.Credits += 2 * ChangingAnswers.Earned);
        // Done first, it would be told by the answer to the other one.
        server.Refuses = static path => path.EndsWith("/EarnInJson", StringComparison.Ordinal);
        game.Do(static () =>
        {
            Asker.Instance.Earn(isJson: false, static () => { });
            Asker.Instance.Earn(isJson: true, static () => { });
        });
        game.Run(2);
        game.Do(static () => FriendManager.Instance.GetFriends(null));
        game.Run(1);
        Assert.Equal(expected, game.Ask(static () => My.User.Credits));
        Volatile.Write(ref isLate, false);
        AssertEqual(game, player);
    }

    /// <summary>Or the menu of a thing that is gone stays open, and a second press asks again.</summary>
    [Theory, InlineData(false, 0), InlineData(true, 7)]
    public void Whoever_has_thrown_the_last_one_out_knows_it_though_more_is_under_way_unless_that_is_about_it(bool isAboutIt, int expected)
    {
        const int IronOre = 5;
        using RestartingServer server = new();
        Player player = Player.AtHome(server: server);
        int ore = player.Save(new OvMainItem { ItemDesignId = IronOre, Quantity = 1, ShipId = player.Get<OvShip>().ShipId }).ItemId;
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        int? heard = null;
        bool isLate = true;
        server.Holds = path => path.EndsWith("/DeleteItem3", StringComparison.Ordinal) ? null : () => Volatile.Read(ref isLate);
        game.Do(() =>
        {
            OvItem held = My.Ship.GetItemByItemId(ore)!;
            // What the player sees already.
            if (isAboutIt) held.Quantity = expected;
            if (isAboutIt) CharacterManager.Instance.WearItem(0, ore, null);
            else CharacterManager.Instance.MarkCharactersNotNew(null);
            ItemManager.Instance.DeleteItem(ore, 0, _ => heard = held.Quantity);
        });
        game.Run(2);
        Assert.Equal(expected, heard);
        Volatile.Write(ref isLate, false);
        AssertEqual(game, player);
    }

    [Fact]
    public void Whoever_has_asked_finds_the_changes_though_an_older_answer_is_still_on_its_way()
    {
        using RestartingServer server = new(others: typeof(ChangingAnswers).Assembly);
        Player player = Player.AtHome(server: server);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        int before = game.Ask(static () => My.User.Credits), heard = 0;
        bool isLate = true;
        server.Holds = path => path.EndsWith("/EarnInJson", StringComparison.Ordinal) ? () => Volatile.Read(ref isLate) : null;
        game.Do(static () => Asker.Instance.Earn(isJson: true, static () => { }));
        game.Run(2);
        game.Do(() => Asker.Instance.Earn(isJson: false, () => heard = My.User.Credits));
        game.Run(1);
        Assert.Equal(before + 2 * ChangingAnswers.Earned, heard);
        Volatile.Write(ref isLate, false);
        AssertEqual(game, player);
    }

    [Fact]
    public void A_game_that_has_missed_hundreds_of_changes_has_them_all_at_its_next_heartbeat()
    {
        const int Answers = 10, Each = 35;
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        int room = player.All<OvMainRoom>()[0].RoomDesignId;
        for (int answer = 0; answer < Answers; answer++)
            player.Do(own =>
            {
                for (int i = 0; i < Each; i++) own.Receive(new(CurrencyType.Room, 1, room), Rest.Comes);
            });
        player.Do(static own => own.Delete(own.All<OvMainRoom>()[^1]));
        AssertEqual(game, player);
        Assert.Equal(player.All<OvMainRoom>().Count, game.Ask(static () => My.Ship.Rooms.Length));
    }

    [Fact]
    public void Whoever_got_no_answer_hears_what_has_become_of_the_request()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(server: server);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        int lost = 0;
        server.Loses = path => path.EndsWith("/MarkCharactersNotNew", StringComparison.Ordinal) && Interlocked.Increment(ref lost) == 1;
        // The server has done it all the same.
        player.Change<OvUser>(static user => user.Credits += 7);
        game.Do(static () => CharacterManager.Instance.MarkCharactersNotNew(null));
        game.Settle(1);
        Assert.Equal(player.Get<OvUser>().Credits, game.Ask(static () => My.User.Credits));
    }

    [Fact]
    public void A_letter_that_was_put_away_does_not_come_back_with_what_was_missed()
    {
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        player.Do(static own => LocalServer.Inbox.Tell(own, $"Tea is ready."));
        AssertEqual(game, player);
        OvMessage letter = game.Ask(static () =>
            MessageManager.Instance.inboxMessageDict.Values.Single(static letter => letter.MessageString == "Tea is ready."));
        player.Change<OvUser>(static user => user.Trophy += 3);
        game.Do(() => MessageManager.Instance.Dismiss(letter));
        AssertEqual(game, player);
        Assert.DoesNotContain(letter.MessageId, game.Ask(static () => MessageManager.Instance.inboxMessageDict.Keys.ToArray()));
    }

    [Fact]
    public void What_can_not_be_read_is_asked_for_anew_and_stops_nobody()
    {
        using RestartingServer server = new(others: typeof(ChangingAnswers).Assembly);
        Player player = Player.AtHome(server: server);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        int known = (int)player.Ask("/UserService/ListChanges", ("since", 0), ("known", 0)).Attribute("until")!;
        player.Do(static own => own.Delete(own.All<OvMainItem>().Last(static item => item.Quantity > 0)));
        bool isHeard = false;
        game.Do(() =>
        {
            ChangeManager.Instance.Hear(new(My.User.Id, known, known + 1), "<Item Quantity=");
            Asker.Instance.Earn(isJson: false, () => isHeard = true);
        });
        game.Run(10);
        game.Settle();
        Assert.True(isHeard);
        Assert.Empty(new Books(game, player).Compare());
    }

    /// <summary>It was one of several things that an answer had changed, and so was what has come of it since.</summary>
    [Fact]
    public void A_notice_that_comes_late_leaves_nothing_old_behind()
    {
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        player.Do(static own => LocalServer.Inbox.Tell(own, $"Tea is ready."));
        OvMessage letter = player.All<OvMessage>().Single(static letter => letter.MessageString == "Tea is ready.");
        int then = (int)player.Ask("/UserService/ListChanges", ("since", 0), ("known", 0)).Attribute("until")!;
        PusherMessageObject late = new() { pusherMessage = letter.Copy(), Changes = new(player.Id, then, then) };
        letter.MessageString = "Tea is cold.";
        player.Save(letter);
        AssertEqual(game, player);
        game.Do(() => MessageManager.Instance.HandlePusherMessage(late));
        AssertEqual(game, player);
    }

    [Fact]
    public void What_was_offered_before_the_server_died_is_sold_or_back_without_a_new_start()
    {
        const int IronOre = 5, TradePermit = 80;
        using RestartingServer server = new();
        Player player = Player.AtHome(3, server);
        player.Save(new OvResearch { ResearchDesignId = TradePermit, ResearchState = ResearchState.Completed });
        OvMainItem ore = player.Save(new OvMainItem { ItemDesignId = IronOre, Quantity = 10, ShipId = player.Get<OvShip>().ShipId });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        // The game doesn't hear the answer any more.
        player.Ask("/MarketService/SellItem3", ("itemId", ore.ItemId), ("quantity", 4), ("currencyType", "Ridudiv"), ("currencyValue", 1));
        server.Stop();
        game.Do(() => ItemManager.Instance.GiftItem(ore.ItemId, player.Id, null));
        game.Run(1);
        server.Restart();
        AssertEqual(game, player);
        Assert.Equal(6, game.Ask(() => My.Ship.GetItemByItemId(ore.ItemId)!.Quantity));

        player.Clock.Move(TimeSpan.FromHours(50));
        AssertEqual(game, player);
        Assert.NotEqual(SaleStatus.Listed, player.All<OvSale>().Single().SaleStatus);
    }

    [Fact]
    public void When_the_server_knows_less_than_the_game_the_game_starts_anew()
    {
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () => ChangeManager.Instance.Hear(new(My.User.Id, 900, 900)));
        game.Run(1);
        Assert.Contains("older copy", game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        for (int i = 0; i < 100 && game.Stage.Scenes.Active.Name != "LoadingScene"; i++) game.Run(0.1f);
        Assert.Equal("LoadingScene", game.Stage.Scenes.Active.Name);
    }

    [Fact]
    public void Whoever_starts_a_second_game_ends_the_first_one()
    {
        Player player = Player.AtHome();
        Bench first = player.PlayAboard();
        first.Do(static () => PusherManager.Instance.SetupPusher());
        first.Await(() => first.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(player.Id))));
        Bench second = player.PlayAboard();
        first.Await(() => first.IsShown("DisconnectionPanel(Clone)"));
        Assert.Equal("You are playing on another device.", first.TextOf("DisconnectionPanel(Clone)/messageText"));
        Assert.False(second.IsShown("DisconnectionPanel(Clone)"));
        // An offer that runs out clears the screen.
        first.Do(AlertController.CloseAllAlertPanels);
        Assert.True(first.IsShown("DisconnectionPanel(Clone)/panel"));
        // What is refused from now on is no news.
        first.Do(static () => AlertController.ShowError("Please sign in again."));
        Assert.False(first.IsShown("AlertPanel(Clone)"));
        first.Show("LoadingScene");
        Assert.False(first.IsShown("DisconnectionPanel(Clone)/panel"));
    }

    private sealed class Asker : SingletonManager<Asker>
    {
        public void Change(int subject) => Send(Request.Post("/Test/Change").With("subject", subject).Authorized(), static ended =>
            Assert.True(ended.Succeeded, ended.Error?.Message));

        public void Earn(bool isJson, Action ended) => Send(
            (isJson ? Request.JsonPost("/Test/EarnInJson") : Request.Post("/Test/Earn")).Authorized(), _ => ended(), name: $"{isJson}");
    }

    /// <summary>The heartbeat tells the game whether it has missed something, and a new day more than that.</summary>
    private static void AssertEqual(Bench game, Player player)
    {
        game.Do(static () => HeartbeatManager.Instance.CheckHeartbeat(null));
        game.Run(1);
        game.Settle(0.2f);
        game.Settle();
        Assert.Empty(new Books(game, player).Compare());
    }
}
