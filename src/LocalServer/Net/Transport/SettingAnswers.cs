using System.Reflection;
using System.Text;
using Orvane.Model.Designs;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What every client asks before anything else.</summary>
internal static class SettingAnswers
{
    /// <summary>Clients take 0 for a table that can't be had, so those that there are none of have a version too.</summary>
    private static readonly PropertyInfo[] versions =
        [.. typeof(Setting).GetProperties()
            .Where(property => property.Name.EndsWith("Version", StringComparison.Ordinal) && property.PropertyType == typeof(int))];

    [Serves("/SettingService/GetLatestVersion4", Root = "GetLatestSetting", Anonymous = true)]
    private static Reply GetLatestVersion(World world, string languageKey = Phrasebooks.English)
    {
        Setting setting = WithVersions(world);
        setting.LegendaryRulesText = world.Tables.Say(setting.LegendaryRulesText, languageKey);
        setting.LegendaryRewardsText = world.Tables.Say(setting.LegendaryRewardsText, languageKey);
        return new Reply(setting).With("serverName", ServerName.Of(world));
    }

    /// <summary>The settings of the tables, and what this server's edition adds.</summary>
    public static Setting Compose(World world)
    {
        Setting setting = world.Tables.All<Setting>()[0].Copy();
        SettingFlags flags = SettingFlags.NewTournamentChanges | SettingFlags.LegendaryLeague | SettingFlags.UseHeartbeatWebsocket;
        // The regional edition asks for its tables one by one, since some of its own are in no bundle, and pays through its channel.
        if (!world.Options.IsRegional) flags |= SettingFlags.DownloadAllDesigns | SettingFlags.AllowTestPaymentInDevelopment;
        setting.Flags = (long)flags;
        return setting;
    }

    /// <summary>As clients get them: the versions of all tables tell what is new.</summary>
    public static Setting WithVersions(World world)
    {
        Setting setting = world.Setting.Copy();
        Dictionary<string, int> known = DesignTableCatalog.Tables.DistinctBy(table => table.Version)
            .ToDictionary(table => table.Version, table => world.Tables.VersionOf(table.Table));
        foreach (PropertyInfo version in versions) version.SetValue(setting, known.GetValueOrDefault(version.Name, 1));
        setting.ClientTranslationVersion = TranslationAnswers.VersionOf(world);
        // What takes turns by the calendar is no reason to start the game anew.
        Setting lasting = setting.Copy();
        foreach (DesignTableEntry table in DesignTableCatalog.Tables.Where(static table => Turn.Of(table.Table) != null))
            typeof(Setting).GetProperty(table.Version)!.SetValue(lasting, world.Tables.ContentVersionOf(table.Table));
        setting.ServerSettingVersion = DesignTables.VersionOf(Encoding.UTF8.GetBytes(lasting.Serialize()));
        return setting;
    }
}
