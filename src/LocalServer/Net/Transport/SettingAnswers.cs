using System.Text;
using Orvane.Model.Designs;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What every client asks before anything else.</summary>
internal static class SettingAnswers
{
    [Serves("/SettingService/GetLatestVersion4", Root = "GetLatestSetting", Anonymous = true)]
    private static Reply GetLatestVersion(World world)
    {
        Setting setting = new();
        setting.CopyFrom(world.Tables.All<Setting>().First());
        Dictionary<string, int> versions = DesignTableCatalog.Tables.ToDictionary(table => table.Version, table => world.Tables.VersionOf(table.Table));
        // Clients take 0 for a table that can't be had, also where there is none.
        foreach (var property in typeof(Setting).GetProperties().Where(property => property.Name.EndsWith("Version", StringComparison.Ordinal) && property.PropertyType == typeof(int)))
            property.SetValue(setting, versions.GetValueOrDefault(property.Name, 1));
        setting.Flags = (long)(SettingFlags.NewTournamentChanges | SettingFlags.LegendaryLeague);
        // The regional edition asks for its tables one by one, since some of its own are in no bundle, and pays through its channel.
        if (!world.Options.IsRegional) setting.Flags |= (long)(SettingFlags.DownloadAllDesigns | SettingFlags.AllowTestPaymentInDevelopment);
        setting.ServerSettingVersion = DesignTables.VersionOf(Encoding.UTF8.GetBytes(setting.Serialize()));
        return new Reply(setting);
    }
}
