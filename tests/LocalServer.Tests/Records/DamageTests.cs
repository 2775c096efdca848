using Microsoft.Data.Sqlite;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.ServerTests.Records;

public sealed class DamageTests : IAsyncDisposable
{
    private readonly OwnServer server = new();

    private string Path => System.IO.Path.Combine(server.Folder, "server.db");

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Theory]
    [InlineData("emptied")]
    [InlineData("cut")]
    [InlineData("noise")]
    [InlineData("gone")]
    public async Task A_damaged_store_is_told_and_its_copy_has_the_last_day(string how)
    {
        string token = server.SignIn();
        await server.Ask($"/Sample/Buy?quantity=7&accessToken={token}");
        await server.Stop();
        byte[] damaged = Spoil(Path, how);

        DamageException damage = await Assert.ThrowsAsync<DamageException>(() => GameServer.Start(server.Options));
        Assert.Equal(how == "gone" ? null : damaged, File.Exists(Path) ? File.ReadAllBytes(Path) : null);
        Assert.NotNull(damage.CopyDate);
        damage.TakeCopy();
        Assert.Equal(7, Assert.Single(await server.Server.Do(world => world.PlayerOf(token).All<OvItem>())).Quantity);
        if (how != "gone") Assert.Equal(damaged, await File.ReadAllBytesAsync(Path + ".broken-1"));
    }

    [Fact]
    public async Task A_copy_that_finds_no_place_leaves_the_damaged_store_as_it_was()
    {
        server.SignIn();
        await server.Stop();
        byte[] damaged = Spoil(Path, "noise");
        DamageException damage = await Assert.ThrowsAsync<DamageException>(() => GameServer.Start(server.Options));
        Directory.CreateDirectory(Path + ".copy-new");
        Assert.Contains("nothing was changed", Assert.Throws<ServerException>(damage.TakeCopy).Message);
        Assert.Equal(damaged, await File.ReadAllBytesAsync(Path));
    }

    [Fact]
    public async Task Store_and_copy_are_found_in_a_folder_of_any_name()
    {
        ServerOptions options = server.Options with { Data = System.IO.Path.Combine(server.Folder, "a;b=\"c' %20#?") };
        await using (GameServer first = await GameServer.Start(options))
            await first.Do(static world => world.Welcome(new OvUser { Name = "Pim" }));
        Spoil(System.IO.Path.Combine(options.Data, "server.db"), "noise");
        Assert.NotNull((await Assert.ThrowsAsync<DamageException>(() => GameServer.Start(options))).CopyDate);
    }

    [Fact]
    public async Task Without_a_copy_a_new_world_begins_only_when_somebody_says_so()
    {
        string token = server.SignIn();
        await server.Stop();
        foreach (string file in Directory.GetFiles(server.Folder)) Spoil(file, "noise");
        DamageException damage = await Assert.ThrowsAsync<DamageException>(() => GameServer.Start(server.Options));
        Assert.Null(damage.CopyDate);
        damage.BeginAnew();
        Assert.Null(await server.Server.Do(world => world.Find<Session>(World.IdOf(token))));
    }

    [Fact]
    public async Task A_killed_server_whose_log_of_changes_is_lost_still_knows_its_players()
    {
        string token;
        using (ServerProcess process = new(server.Folder)) token = process.Token;
        Spoil(Path + "-wal", "noise");
        Assert.NotNull(await server.Server.Do(world => world.PlayerOf(token)));
    }

    [Fact]
    public async Task A_store_of_an_older_game_is_copied_and_renewed()
    {
        string token = server.SignIn();
        const int Tinker = 150, LongWayHome = 8;
        await server.Server.Do(world =>
        {
            Player player = world.PlayerOf(token);
            player.Save(new OvAlliance
            {
                AllianceId = LongWayHome,
                AllianceDescription = "One member so far. He is on his way. No trophies needed, only patience.",
            });
            OvMainCharacter veteran = Shipyard.Hire(player, player.Save(new OvShip()), Tinker);
            veteran.CharacterActions.Clear();
            return player.Save(veteran);
        });
        await server.Stop();
        Run("""
            drop index marked; drop table marks; drop table broken; drop table changes; drop table answers;
            alter table records drop column mark;
            drop index belongings; create index belongings on records (owner, kind); pragma user_version = 0
            """);
        // Who played it needs no tutorial.
        Assert.Equal((int)TutorialStep.EndAITutorial,
            (await server.Server.Do(world => world.PlayerOf(token).Get<OvUser>())).TutorialStatus);
        // What the tables say of a fleet is known as theirs.
        Assert.True(await server.Server.Do(static world =>
            world.Get<OvAlliance>(LongWayHome).AllianceDescription == world.Tables.Find<Fleet>(LongWayHome)!.AllianceDescription));
        // Who has never had orders gets those of their kind, once.
        Assert.NotEmpty((await server.Server.Do(world => world.PlayerOf(token).Ship)).OvMainCharacters[0].CharacterActions);
        await server.Server.Do(world =>
        {
            Player player = world.PlayerOf(token);
            OvMainCharacter veteran = player.All<OvMainCharacter>()[0];
            veteran.CharacterActions.Clear();
            return player.Save(veteran);
        });
        Assert.True(File.Exists(Path + ".version-0"));
        await server.Stop();
        Assert.Empty((await server.Server.Do(world => world.PlayerOf(token).Ship)).OvMainCharacters[0].CharacterActions);
        await server.Stop();
        Run("pragma user_version = 99");
        Assert.Contains("newer Orvane", (await Assert.ThrowsAsync<ServerException>(() => GameServer.Start(server.Options))).Message);
    }

    [Fact]
    public async Task A_recorded_battle_of_an_older_game_is_packed_and_the_way_back_to_that_game_stays_open_for_a_month()
    {
        const int Version = 13;
        string ship = new OvMainShip { ShipName = string.Concat(Enumerable.Repeat("Long Haul ", 1000)) }.Serialize();
        await server.Server.Do(world => world.Save(new Recording { RecordingId = 7, AttackingShipXml = ship, PackedDefender = ship }));
        await server.Stop();
        Run($"pragma user_version = {Version}");
        Recording renewed = await server.Server.Do(static world => world.Get<Recording>(7));
        Assert.Equal((ship, ship), (renewed.AttackingShipXml, renewed.DefendingShipXml));
        Assert.InRange(renewed.PackedDefender.Length, 1, ship.Length / 10);

        string former = $"{Path}.version-{Version}";
        foreach (int days in new[] { 29, 31 })
        {
            File.SetLastWriteTimeUtc(former, server.Options.Clock.GetUtcNow().UtcDateTime.AddDays(-days));
            await server.Server.Do(world => world.Save(new Recording { RecordingId = days }));
            await server.Stop();
            Assert.Equal(days < 30, File.Exists(former));
        }
    }

    /// <summary>One had never come with these orders, and the last has got one more since.</summary>
    [Theory]
    [InlineData(101, 21, "105:81 1:41", "1:6", true)]
    [InlineData(237, 21, "105:81 38:29 1:41", "1:6", true)]
    [InlineData(101, 7, "105:81 1:41", "1:1 1:11", true)]
    [InlineData(102, 8, "105:81 1:41", "1:6", false)]
    [InlineData(101, 21, "105:81 1:41 1:81", "1:6 1:1", false)]
    [InlineData(101, 8, "75:51 43:29 142:41 1:47", "1:6", false)]
    public async Task Whoever_still_has_the_orders_of_an_older_game_gets_todays(int kind, int room, string crew, string power, bool isNew)
    {
        await using OwnServer regional = new(isRegional: true);
        string token = regional.SignIn();
        await regional.Server.Do(world =>
        {
            Player player = world.PlayerOf(token);
            OvShip ship = player.Save(new OvShip { ShipDesignId = 101 });
            OvMainCharacter member = Shipyard.Hire(player, ship, kind);
            member.CharacterActions = [.. ReadyShip.Pairs(crew.Replace(' ', ',')).Select(static line =>
                new OvCharacterAction { ConditionTypeId = line.Item1, ActionTypeId = line.Item2 })];
            player.Save(member);
            OvMainRoom gate = new() { RoomDesignId = room, ShipId = ship.ShipId, ServerRoomStatus = RoomStatus.Normal };
            Shipyard.Order(player, player.Save(gate), ReadyShip.Pairs(power.Replace(' ', ',')));
            player.Save(new Credential { CredentialId = 1 });
            // The league had sent rooms without any.
            Player league = player.In(1);
            league.Save(new OvMainRoom
                { RoomDesignId = room, ShipId = league.Get<OvShip>().ShipId, ServerRoomStatus = RoomStatus.Inventory });
            return true;
        });
        await regional.Stop();
        Run("pragma user_version = 12", System.IO.Path.Combine(regional.Folder, "server.db"));
        await regional.Server.Do(world =>
        {
            Player player = world.PlayerOf(token);
            string[] today = [.. world.Tables.All<CharacterDesignAction>().Where(line => line.CharacterDesignId == kind)
                .Select(static line => $"{line.ConditionTypeId}:{line.ActionTypeId}")];
            string[] gate = [.. FirstOrders.Of(world.Get<RoomDesign>(room)).Select(static line => $"{line.Condition}:{line.Action}")];
            foreach (Player aboard in player.OnAllShips)
            {
                Assert.Equal(isNew ? today : crew.Split(' '), aboard.Ship.OvMainCharacters[0].CharacterActions
                    .Select(static line => $"{line.ConditionTypeId}:{line.ActionTypeId}"));
                Assert.Equal(isNew ? gate : power.Split(' '), aboard.All<OvMainRoom>()[0].RoomActions
                    .Select(static line => $"{line.ConditionTypeId}:{line.ActionTypeId}"));
            }
            Assert.Equal(2, player.OnAllShips.Count());
            Assert.Equal(gate.Length, player.In(1).All<OvMainRoom>()[1].RoomActions.Count);
            Assert.Equal(UserType.Verified, player.Get<OvUser>().UserType);
            return true;
        });
    }

    [Fact]
    public async Task Racks_of_a_neighbors_starbase_load_what_there_is_unless_somebody_has_told_them_otherwise()
    {
        const int Neighbors = 2, RandomRoom = 11, FirstKind = 61, Cheapest = 67;
        await server.Server.Do(world =>
        {
            Player starbase = world.Player(KeptFleets.Of(world, Neighbors).AllianceShipUserId);
            List<OvMainRoom> racks = Racks(starbase);
            racks[0].RoomActions[1].ActionTypeId = RandomRoom;
            foreach (OvMainRoom rack in racks)
            {
                rack.RoomActions[^1].ActionTypeId = FirstKind;
                starbase.Save(rack);
            }
            return true;
        });
        await server.Stop();
        Run("pragma user_version = 17");
        Assert.Equal([FirstKind, Cheapest, Cheapest], await server.Server.Do(static world =>
            Racks(world.Player(KeptFleets.StarbaseOf(world, Neighbors))).ConvertAll(static rack => rack.RoomActions[^1].ActionTypeId)));

        static List<OvMainRoom> Racks(Player starbase) =>
            starbase.All<OvMainRoom>().FindAll(static room => room.RoomDesign!.HasFlag(RoomFlags.RequireItem));
    }

    [Theory]
    [InlineData(true, 7, 8)]
    [InlineData(false, 8)]
    public async Task A_record_that_cannot_be_read_is_set_aside_and_the_rest_of_the_player_stays(bool hasCopy, params int[] left)
    {
        string token = server.SignIn();
        await server.Ask($"/Sample/Buy?quantity=7&accessToken={token}");
        await server.Ask($"/Sample/Buy?quantity=8&accessToken={token}");
        await server.Stop();
        if (!hasCopy) foreach (string copy in Directory.GetFiles(server.Folder, "*.copy*")) File.Delete(copy);
        Run("update records set text = replace(text, '\"7\"', '\"many\"') where kind = 'Item'");
        for (int start = 0; start < 2; start++)
        {
            Assert.Equal(left, (await server.Server.Do(world => world.PlayerOf(token).All<OvItem>())).Select(item => item.Quantity));
            Assert.Contains("can't be read and was set aside", Assert.Single(server.Warnings));
            await server.Stop();
        }
    }

    private void Run(string sql, string? file = null)
    {
        using SqliteConnection connection = new($"Data Source={file ?? Path};Pooling=False");
        connection.Open();
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    /// <summary>Gives back what is left of the file.</summary>
    private static byte[] Spoil(string file, string how)
    {
        byte[] whole = File.ReadAllBytes(file);
        byte[] left = how switch
        {
            "cut" => whole[..(whole.Length / 2)],
            "noise" => whole,
            _ => [],
        };
        if (how == "noise") new Random(1).NextBytes(left);
        if (how == "gone") File.Delete(file);
        else File.WriteAllBytes(file, left);
        return left;
    }
}
