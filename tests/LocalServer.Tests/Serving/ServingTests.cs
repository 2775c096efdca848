using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Items;
using Orvane.Model.Rules.Requests;

namespace Orvane.ServerTests.Serving;

public sealed class ServingTests : IAsyncDisposable
{
    private readonly OwnServer server = new();

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Theory]
    [InlineData("Add2?first=1&SECOND=4000000000", null, "<Add sum=\"4000000001\" text=\"none\" />")]
    [InlineData("Add2?first=1", "first=7&second=2&text=a+%26%20b", "<Add sum=\"3\" text=\"a &amp; b\" />")]
    [InlineData("Add2", """{"First":1,"Second":2,"Third":3,"Text":"é"}""", "<Add sum=\"6\" text=\"é\" />")]
    [InlineData("Add2?first=1&second=2&third=&text=", null, "<Add sum=\"3\" text=\"\" />")]
    [InlineData("Add2?first=1", null, "<Add errorMessage=\"'second' is missing.\" />")]
    [InlineData("Add2?first=one&second=2", null, "<Add errorMessage=\"'first' is no Int32.\" />")]
    [InlineData("Add2?first=1&second=2&text=%00", null, "<Add errorMessage=\"'text' holds a letter that can't be used.\" />")]
    [InlineData("Add2", "{broken", "<Add errorMessage=\"The request can't be read.\" />")]
    [InlineData("Add2", """{"First":1,"Second":2,"Text":"\ud83d"}""", "<Add errorMessage=\"The request can't be read.\" />")]
    [InlineData("Choose?type=gas&date=2026-03-03T12:00:00&isNew=true", null, "<Choose choice=\"Gas 2026-03-03T12:00:00 True\" />")]
    [InlineData("Choose?type=999&date=2026-03-03T12:00:00&isNew=1", null, "<Choose errorMessage=\"'type' is no ItemType.\" />")]
    [InlineData("Nothing12?accessToken=1", null, "<Nothing errorMessage=\"This can't be done here.\" />")]
    [InlineData("12", null, "<Reply errorMessage=\"This can't be done here.\" />")]
    [InlineData("a%0Ab", null, "<a_x0025_0Ab errorMessage=\"This can't be done here.\" />")]
    public async Task Values_come_from_query_form_or_json(string request, string? body, string reply) =>
        Assert.Equal(reply, (await server.Ask("/Sample/" + request, body)).ToString());

    /// <summary>
    /// A changed game can send anything. The types of an answer's parameters let nothing through that an author wouldn't expect.
    /// </summary>
    [Theory]
    [InlineData("goods=57x3|58x1", "3+1", null)]
    [InlineData("goods=gas:100", "100", null)]
    [InlineData("goods=57x3|58x-1", null, "'goods' is no Goods.")]
    [InlineData("goods=57x0", null, "'goods' is no Goods.")]
    [InlineData("goods=57x3|57x3", null, "'goods' is no Goods.")]
    [InlineData("ids=3, 5,8", "3+5+8", null)]
    [InlineData("ids=3,five", null, "'ids' is no Int32[].")]
    [InlineData("number=1e39", null, "'number' is no Single.")]
    [InlineData("text=four", null, "'text' is too long.")]
    public async Task Values_that_no_game_sends_are_refused(string value, string? taken, string? refusal)
    {
        XElement reply = await server.Ask($"/Sample/Take?{(value.StartsWith("number") ? "" : "number=0&")}{value}");
        Assert.Equal((taken == null ? null : taken + " 0", refusal),
            (((string?)reply.Attribute("taken"))?.Replace("  ", " "), reply.Refusal()));
    }

    [Theory]
    [InlineData(-40, 40)]
    [InlineData(-3600, 0)]
    [InlineData(3600, 0)]
    [InlineData(null, 0)]
    public async Task A_game_may_have_done_something_a_moment_ago_but_not_long_ago_or_tomorrow(int? seconds, int age)
    {
        string date = seconds is { } offset ? $"{server.Options.Clock.GetUtcNow().AddSeconds(offset):s}" : "";
        Assert.Equal(age, (int)(await server.Ask($"/Sample/Take?number=0&date={date}")).Attribute("age")!);
    }

    [Fact]
    public async Task An_unknown_path_is_named_in_the_log_without_its_values()
    {
        await server.Ask("/Sample/Nothing?accessToken=secret");
        Assert.Equal("Nothing answers /Sample/Nothing.", Assert.Single(server.Warnings));
    }

    [Fact]
    public async Task Only_a_token_that_was_given_out_opens_an_account()
    {
        string token = server.SignIn();
        Assert.Null((await server.Ask($"/Sample/Buy?quantity=1&accessToken={token}")).Refusal());
        foreach (string other in new[] { "", Guid.NewGuid().ToString(), token[..^1] })
            Assert.Equal("1", (string?)(await server.Ask($"/Sample/Buy?quantity=1&accessToken={other}")).Attribute("errorCode"));
    }

    [Fact]
    public async Task A_player_reaches_only_what_is_theirs()
    {
        string own = server.SignIn();
        string other = server.SignIn();
        XElement item = (await server.Ask($"/Sample/Buy?quantity=5&accessToken={own}")).Element("Item")!;
        string use = $"/Sample/Use?itemId={(string?)item.Attribute("ItemId")}&accessToken=";
        Assert.Equal("5", (string?)(await server.Ask(use + own)).Element("Item")?.Attribute("Quantity"));
        Assert.Equal("That isn't there any more.", (await server.Ask(use + other)).Refusal());
    }

    [Fact]
    public async Task A_foreign_user_id_is_refused_unless_the_answer_asks_for_it()
    {
        string token = server.SignIn();
        Assert.Equal("You can only do this for yourself.",
            (await server.Ask($"/Sample/Buy?quantity=1&userId=1&accessToken={token}")).Refusal());
        Assert.Equal("1", (string?)(await server.Ask($"/Sample/Visit?userId=1&accessToken={token}")).Attribute("visited"));
    }

    [Theory]
    [InlineData(101, "Not enough minerals.", "124", 0)]
    [InlineData(-1, "An error has occurred.", null, 1)]
    public async Task What_fails_changes_nothing(int quantity, string message, string? code, int errors)
    {
        string token = server.SignIn();
        XElement reply = await server.Ask($"/Sample/Buy?quantity={quantity}&accessToken={token}");
        Assert.Equal((message, code), (reply.Refusal(), (string?)reply.Attribute("errorCode")));
        Assert.Equal(errors, server.Errors.Count);
        Assert.Empty(await server.Server.Do(world => world.PlayerOf(token).All<OvItem>()));
    }

    [Fact]
    public void Every_answer_of_the_game_can_be_given() =>
        Assert.All(Dispatcher.FindAll([typeof(GameServer).Assembly]), answer => Assert.NotNull(answer.Value.Value));

    [Theory]
    [InlineData("""{"Message":"six"}""", """{"Code":1,"Msg":"six True"}""")]
    [InlineData("""{"Message":""}""", """{"Code":0,"Msg":"Say something.","errorCode":1,"errorMessage":"Say something."}""")]
    [InlineData("""{"Message":null}""", """{"Code":0,"Msg":"Say something.","errorCode":1,"errorMessage":"Say something."}""")]
    [InlineData("null",
        """{"Code":0,"Msg":"The request can't be read.","errorCode":1,"errorMessage":"The request can't be read."}""")]
    public async Task Some_services_talk_json(string body, string reply) =>
        Assert.Equal(reply, await server.Read($"/php/sample/dice.php?accessToken={server.SignIn()}", body));

    [Fact]
    public async Task Each_test_has_its_own_time_on_one_server()
    {
        TestClock early = new();
        TestClock late = new();
        late.Move(TimeSpan.FromHours(8));
        using HttpClient web = new();
        foreach (TestClock clock in new[] { early, late })
            Assert.Equal($"<Time time=\"{clock.GetUtcNow():s}\" />",
                await web.GetStringAsync(server.Server.AddressAt(clock) + "/Sample/Time"));
    }

    [Fact]
    public async Task An_answer_that_forgets_to_save_is_found_out()
    {
        string token = server.SignIn();
        string id = (string)(await server.Ask($"/Sample/Buy?quantity=5&accessToken={token}")).Element("Item")!.Attribute("ItemId")!;
        await server.Ask($"/Sample/Forget?itemId={id}&accessToken={token}");
        Assert.Contains($"OvMainItem {id} was changed but not saved.", Assert.Single(server.Errors));
    }

    [Fact]
    public async Task What_an_answer_has_changed_comes_last_with_its_reply()
    {
        XElement reply = await server.Ask($"/Sample/Finish?accessToken={server.SignIn()}");
        Assert.Equal(["Item", "Changes"], reply.Elements().Select(part => part.Name.LocalName));
        Assert.Equal("12", (string?)reply.Element("Changes")!.Element("Task")!.Attribute("TaskDesignId"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Requests_with_a_wrong_checksum_do_nothing(bool isNew)
    {
        // The next second is right, too, and adds the minute's number.
        const int MoreThanASecond = 60;
        ChecksumKeys keys = new();
        string token = server.SignIn();
        string time = $"{server.Options.Clock.GetUtcNow():s}";
        int number = Checksums.OfToken(token, keys, isNew) + Checksums.OfTime(DateTime.Parse(time));
        string text = Checksums.OfText("Pim" + time + token + keys.Key, keys, isNew);
        foreach ((string request, bool isRight) in new[]
        {
            ($"Buy?quantity=1&checksum={number}", true),
            ($"Buy?quantity=1&checksum={number + MoreThanASecond}", false),
            ("Buy?quantity=1&checksum=none", false),
            ($"Rename?name=Pim&checksum={text}", true),
            ($"Rename?name=Pam&checksum={text}", false),
            ("Rename?name=Pim", false),
        })
            Assert.Equal(isRight, (await server.Ask($"/Sample/{request}&clientDateTime={time}&accessToken={token}")).Refusal() == null);
        Assert.Single(await server.Server.Do(world => world.PlayerOf(token).All<OvItem>()));
    }

    [Theory]
    [InlineData(-60, "Die Anfrage kam zu spät. Bitte starte das Spiel neu.")]
    [InlineData(-9, null)]
    public async Task Signed_requests_that_come_much_later_are_refused(int minutes, string? refusal)
    {
        string token = server.SignIn();
        await server.Server.Do(world => world.PlayerOf(token).Change(static user => user.LanguageKey = "de"));
        DateTime time = DateTime.Parse($"{server.Options.Clock.GetUtcNow().AddMinutes(minutes):s}");
        int checksum = Checksums.OfToken(token, new(), useNewChecksum: true) + Checksums.OfTime(time);
        Assert.Equal(refusal, (await server.Ask(
            $"/Sample/Buy?quantity=1&checksum={checksum}&clientDateTime={time:s}&accessToken={token}")).Refusal());
    }

    [Fact]
    public async Task Slow_work_keeps_nobody_waiting_and_ends_in_the_world_as_it_is_then()
    {
        string token = server.SignIn();
        string id = (string)(await server.Ask($"/Sample/Buy?quantity=5&accessToken={token}")).Element("Item")!.Attribute("ItemId")!;
        Task<XElement> judged = Ask();
        while ((await server.Server.Do(world => world.PlayerOf(token).All<OvItem>())).Count == 1) await Task.Yield();
        await server.Server.Do(world =>
        {
            LocalServer.Player player = world.PlayerOf(token);
            OvMainItem item = player.Get<OvMainItem>(int.Parse(id));
            item.Quantity = 100;
            return player.Save(item);
        });
        // Whoever has lost patience meanwhile hears the same, and the work isn't begun again.
        int heard = server.Heard;
        Task<XElement> again = Ask();
        while (server.Heard == heard) await Task.Yield();
        Assert.False(judged.IsCompleted);
        SampleAnswers.Judging.SetResult(2);
        foreach (Task<XElement> reply in new[] { judged, again })
            Assert.Equal("110", (string?)(await reply).Element("Item")?.Attribute("Quantity"));
        Assert.Equal(2, (await server.Server.Do(world => world.PlayerOf(token).All<OvItem>())).Count);

        Task<XElement> Ask() => server.Ask($"/Sample/Judge?itemId={id}&accessToken={token}", "", "one");
    }

    [Fact]
    public async Task A_hundred_players_at_once_get_what_each_of_them_asked_for()
    {
        string[] tokens = [.. Enumerable.Range(0, 100).Select(_ => server.SignIn())];
        await Task.WhenAll(tokens.Select(async token =>
        {
            for (int quantity = 1; quantity <= 10; quantity++)
                Assert.Null((await server.Ask($"/Sample/Buy?quantity={quantity}&accessToken={token}")).Refusal());
        }));
        foreach (string token in tokens)
            Assert.Equal(Enumerable.Range(1, 10),
                (await server.Server.Do(world => world.PlayerOf(token).All<OvItem>())).Select(item => item.Quantity));
    }
}
