using System.Xml.Linq;
using Orvane.LocalServer;
using Orvane.Model.Designs;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Wire;

namespace Orvane.ServerTests.Net.Transport;

public sealed class SettingTests
{
    private const string Path = "/SettingService/GetLatestVersion4?languageKey=en&deviceType=DeviceTypeAndroid";

    [Fact]
    public async Task Clients_learn_the_version_of_every_table_and_can_add_them_up()
    {
        await using OwnServer server = new();
        XElement reply = await server.Ask(Path);
        Assert.Equal("GetLatestSetting", reply.Name);
        Setting setting = OvObject.Deserialize<Setting>(reply.Element("Setting")!.ToString())!;
        Assert.Equal(60, setting.MaxCrews);
        Assert.Equal(12, setting.AllianceBadgeSpriteIds.Distinct().Count());
        int[] versions = [.. typeof(Setting).GetProperties()
            .Where(property => property.Name.EndsWith("Version") && property.PropertyType == typeof(int))
            .Select(property => (int)property.GetValue(setting)!)];
        Assert.All(versions, version => Assert.True(version > 0));
        Assert.InRange(versions.Sum(version => (long)version), DesignTableCatalog.Tables.Count * 1000, int.MaxValue);
    }

    /// <summary>Otherwise nobody could look at another ship after midnight. A week and a season begin, too.</summary>
    [Theory]
    [InlineData(3, 4)]
    [InlineData(3, 9)]
    [InlineData(4, 1)]
    public void A_new_day_is_no_reason_to_start_the_game_anew(int month, int day)
    {
        Headless.Player player = Headless.Player.AtHome();
        player.Clock.Move(new DateTime(2026, month, day).AddHours(-1) - player.Now);
        (int today, int tasks) = Ask();
        player.Clock.Move(TimeSpan.FromHours(2));
        Assert.Equal(today, Ask().Settings);
        Assert.NotEqual(tasks, Ask().Tasks);

        (int Settings, int Tasks) Ask()
        {
            XElement setting = player.Ask(Path).Element("Setting")!;
            return ((int)setting.Attribute("ServerSettingVersion")!, (int)setting.Attribute("TaskDesignVersion")!);
        }
    }

    [Theory]
    [InlineData(false, 1081792)]
    [InlineData(true, 33088)]
    public async Task Each_edition_has_its_flags(bool isRegional, long flags)
    {
        await using OwnServer server = new(isRegional);
        Assert.Equal(flags, (long)(await server.Ask(Path)).Element("Setting")!.Attribute("Flags")!);
    }

    [Fact]
    public void A_changed_table_has_another_version()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-");
        string file = System.IO.Path.Combine(folder.FullName, "Leagues.xml");
        File.WriteAllText(file, "<Leagues/>");
        int before = new DesignTables(folder.FullName).VersionOf("Leagues");
        File.WriteAllText(file, "<Leagues></Leagues>");
        Assert.NotEqual(before, new DesignTables(folder.FullName).VersionOf("Leagues"));
        folder.Delete(true);
    }

    /// <summary>Otherwise each new translation would take the players' past battles away.</summary>
    [Fact]
    public void What_a_table_says_is_the_same_in_other_words()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-");
        string designs = folder.CreateSubdirectory("designs").FullName;
        string german = System.IO.Path.Combine(folder.CreateSubdirectory("texts/server").FullName, "de.xml");
        File.WriteAllText(System.IO.Path.Combine(designs, "Leagues.xml"), "<Leagues/>");
        File.WriteAllText(german, "<Texts/>");
        (int Version, int Content) before = Versions();
        File.WriteAllText(german, "<Texts></Texts>");
        Assert.NotEqual(before.Version, Versions().Version);
        Assert.Equal(before.Content, Versions().Content);
        folder.Delete(true);

        (int Version, int Content) Versions()
        {
            DesignTables tables = new(designs);
            return (tables.VersionOf("Leagues"), tables.ContentVersionOf("Leagues"));
        }
    }
}
