using System.Collections.Concurrent;
using System.Text;
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.ServerTests.Records;

public sealed class KeepingTests : IAsyncDisposable
{
    private static readonly HttpClient web = new();
    private readonly OwnServer server = new();

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task A_killed_server_has_kept_all_that_it_answered_and_nothing_half_done()
    {
        string token;
        ConcurrentBag<string> answered = [];
        using (ServerProcess process = new(server.Folder))
        {
            token = process.Token;
            TaskCompletionSource enough = new();
            Task[] buyers = [.. Enumerable.Range(0, 8).Select(_ => Buy(process, answered, enough))];
            // A buyer who stops before the server does has met a fault.
            await await Task.WhenAny([enough.Task, .. buyers]);
        }
        List<OvItem> kept = await server.Server.Do(world => world.PlayerOf(token).All<OvItem>());
        Assert.Empty(answered.Except(kept.Select(item => $"{item.ItemId}")));
        Assert.Equal(int.MaxValue, kept.Sum(item => (long)item.Quantity));
    }

    private static async Task Buy(ServerProcess process, ConcurrentBag<string> answered, TaskCompletionSource enough)
    {
        while (true)
        {
            XElement reply = XElement.Parse(await web.GetStringAsync($"{process.Address}/Sample/Share?accessToken={process.Token}"));
            foreach (XElement item in reply.Elements("Item")) answered.Add((string)item.Attribute("ItemId")!);
            if (answered.Count >= 100) enough.TrySetResult();
        }
    }

    [Fact]
    public void Whoever_has_not_been_asked_for_longest_makes_way_in_memory_and_is_found_again()
    {
        using LocalServer.Store store = new(OwnServer.OptionsFor(Path.Combine(server.Folder, "other")));
        Kind kind = Kind.Of(typeof(OvItem));
        const int Owned = 20_000;
        for (int id = 0; id < 3 * Owned; id++) store.Write(kind.Name, id, id / Owned, $"<Item ItemId=\"{id}\"/>", null);
        LocalServer.Store.Row[] first = [.. Enumerable.Range(0, 3).Select(owner => store.Find(kind.Name, owner * Owned)!)];
        foreach (int owner in new[] { 1, 2, 0 }) first[owner].Read(kind);
        store.MakeRoom();
        Assert.Equal([true, false, false], first.Select((row, owner) => row == store.Find(kind.Name, owner * Owned)));
        Assert.Equal(Owned, store.List(kind.Name, 1).Count);
        Assert.Equal(first[1].Text, store.List(kind.Name, 1)[0].Text);
    }

    [Fact]
    public async Task What_a_player_owns_is_there_after_a_restart_and_numbers_are_new()
    {
        string token = server.SignIn();
        int first = (int)(await server.Ask($"/Sample/Buy?quantity=7&accessToken={token}")).Element("Item")!.Attribute("ItemId")!;
        await server.Server.Do(world =>
        {
            Orvane.LocalServer.Player player = world.PlayerOf(token);
            player.Delete(player.Get<OvItem>(first));
            return true;
        });
        await server.Stop();
        int second = (int)(await server.Ask($"/Sample/Buy?quantity=7&accessToken={token}")).Element("Item")!.Attribute("ItemId")!;
        Assert.True(second > first);
    }

    [Fact]
    public async Task Whoever_deletes_their_account_can_no_longer_be_read_of_in_the_file()
    {
        const string Name = "Pim the Unforgotten";
        string token = server.SignIn();
        await server.Server.Do(world => world.PlayerOf(token).Change(static user => user.Name = Name));
        // By then some of it is in the file, and some in its log.
        await server.Stop();
        await server.Ask($"/UserService/UpdateUserLanguageKey?languageKey=de&accessToken={token}");
        Assert.Contains(Name, await Read());
        string? code = (string?)(await server.Ask($"/UserService/DeleteAccount?accessToken={token}")).Attribute("code");
        await server.Ask($"/UserService/ConfirmAccountDeletionCode?verificationCode={code}&accessToken={token}");
        Assert.DoesNotContain(Name, await Read());

        async Task<string> Read() => string.Concat(await Task.WhenAll(new[] { "", "-wal" }
            .Select(end => File.ReadAllTextAsync(Path.Combine(server.Folder, $"server.db{end}"), Encoding.Latin1))));
    }

    [Fact]
    public async Task What_is_asked_again_under_its_number_is_done_once_and_answered_as_before_even_after_a_restart()
    {
        string[] tokens = [server.SignIn(), server.SignIn()];
        string first = await Buy(tokens[0], 7);
        Assert.Equal(first, await Buy(tokens[0], 7));
        await server.Stop();
        Assert.Equal(first, await Buy(tokens[0], 7));
        // A number is its player's, and a refusal has done nothing.
        Assert.NotEqual(first, await Buy(tokens[1], 7));
        Assert.Contains("Not enough minerals.", await Buy(tokens[1], 101, "other"));
        Assert.DoesNotContain("Not enough minerals.", await Buy(tokens[1], 100, "other"));
        Assert.Equal([1, 2], tokens.Select(token => server.Server.Do(world => world.PlayerOf(token).All<OvItem>().Count).Result));

        Task<string> Buy(string token, int quantity, string number = "one") =>
            server.Read($"/Sample/Buy?quantity={quantity}&accessToken={token}", "", number);
    }

    [Fact]
    public async Task Nobody_sees_what_a_refused_answer_did_to_the_market()
    {
        string token = server.SignIn();
        const int Price = 7;
        int sold = await server.Server.Do(world =>
            world.PlayerOf(token).Save(new OvSale { StatusDate = world.CurrentTime, CurrencyValue = Price }).SaleId);
        // The first look after a start is the one that is remembered.
        await server.Stop();
        await Assert.ThrowsAsync<Refusal>(() => server.Server.Do<int>(world =>
        {
            Assert.Equal(Price, Find(world).CurrencyValue);
            world.PlayerOf(token).Get<OvSale>(sold).CurrencyValue = 1;
            throw new Refusal("You can't pay that.");
        }));
        Assert.Equal(Price, (await server.Server.Do(Find)).CurrencyValue);

        OvSale Find(World world) => new Market(world).All().Single(sale => sale.SaleId == sold);
    }

    [Fact]
    public async Task A_second_server_on_the_same_data_is_told_so()
    {
        string token = server.SignIn();
        ServerException refusal = await Assert.ThrowsAsync<ServerException>(() => GameServer.Start(server.Options));
        Assert.StartsWith($"Another program uses the data in {server.Folder}, or ", refusal.Message);
        Assert.Null((await server.Ask($"/Sample/Buy?quantity=1&accessToken={token}")).Refusal());
    }

    [Fact]
    public async Task A_folder_that_cannot_be_written_is_named()
    {
        string file = Path.Combine(server.Folder, "file");
        await File.WriteAllTextAsync(file, "");
        ServerException refusal = await Assert.ThrowsAsync<ServerException>(() =>
            GameServer.Start(server.Options with { Data = Path.Combine(file, "data") }));
        Assert.Contains(file, refusal.Message);
    }

    [Fact]
    public async Task A_taken_port_is_named()
    {
        int port = new Uri(server.Server.Address).Port;
        ServerException refusal = await Assert.ThrowsAsync<ServerException>(
            () => GameServer.Start(server.Options with { Data = Path.Combine(server.Folder, "other"), Port = port }));
        Assert.StartsWith($"Port {port} is taken", refusal.Message);
    }

    [Fact]
    public async Task A_clock_that_has_fallen_back_by_decades_is_named_before_the_data_is_opened()
    {
        TestClock clock = new();
        clock.Move(new DateTime(2005, 1, 1) - clock.GetUtcNow().UtcDateTime);
        ServerException refusal = await Assert.ThrowsAsync<ServerException>(() => GameServer.Start(server.Options with { Clock = clock }));
        Assert.Equal("This computer's clock shows the year 2005. Please set it, and start the game again.", refusal.Message);
        Assert.Empty(Directory.GetFiles(server.Folder));
    }

    [Fact]
    public async Task A_copy_that_finds_no_place_is_not_tried_with_each_change()
    {
        Directory.CreateDirectory(Path.Combine(server.Folder, "server.db.copy-new"));
        string token = server.SignIn();
        for (int i = 0; i < 3; i++) await server.Ask($"/Sample/Buy?quantity=1&accessToken={token}");
        Assert.StartsWith("No copy of", Assert.Single(server.Warnings));
    }

    [Fact]
    public async Task Half_a_copy_of_a_killed_server_takes_no_space_from_the_next()
    {
        server.SignIn();
        await server.Stop();
        string[] halves = [.. new[] { "", "-journal" }.Select(end => Path.Combine(server.Folder, $"server.db.copy-new{end}"))];
        foreach (string half in halves) await File.WriteAllTextAsync(half, "half");
        await server.Server.Do(static _ => true);
        Assert.DoesNotContain(halves, File.Exists);
    }

    [Fact]
    public async Task On_a_full_disk_the_player_reads_why_and_keeps_what_they_had()
    {
        string token = server.SignIn();
        await server.Ask($"/Sample/Buy?quantity=1&accessToken={token}");
        server.Server.Store.Run("pragma max_page_count = 1");
        XElement? refused = null;
        for (int i = 0; i < 1000 && refused?.Refusal() == null; i++)
            refused = await server.Ask($"/Sample/Buy?quantity=2&accessToken={token}");
        Assert.StartsWith("The disk is full, so nothing was changed.", refused!.Refusal());
        Assert.Equal($"{(int)ErrorCode.NotKept}", (string?)refused!.Attribute("errorCode"));
        Assert.Single(server.Errors);
        refused = await server.Ask($"/Sample/Buy?quantity=2&accessToken={token}&languageKey=de");
        Assert.Matches(@"^Die Festplatte ist voll, darum hat sich nichts geändert\. Schaff 110 MB Platz für .+server\.db und", refused.Refusal());

        server.Server.Store.Run("pragma max_page_count = 100000");
        int owned = (await server.Server.Do(world => world.PlayerOf(token).All<OvItem>())).Count;
        await server.Ask($"/Sample/Buy?quantity=3&accessToken={token}");
        Assert.Equal(owned + 1, (await server.Server.Do(world => world.PlayerOf(token).All<OvItem>())).Count);
    }
}
