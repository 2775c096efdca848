/*
 * Gives the static, the dynamic and the combined design bundle their own entry points over the
 * same private steps. The parse methods take XML that is already at hand. The download methods
 * hand the enumerator of AskFor back without running it, so the caller has to.
 */
using System.Collections;

namespace Orvane.Game.Startup;

public sealed partial class DataUnionManager
{
    public void LoadAllDesigns(Action<Outcome>? del) => Load(DesignBundle.All, del);
    public void ParseStaticDesigns(string xml) => Parse(DesignBundle.Static, xml);
    public void ParseDynamicDesigns(string xml) => Parse(DesignBundle.Dynamic, xml);
    public void ParseAllDesigns(string xml) => Parse(DesignBundle.All, xml);

    public IEnumerator DownloadStaticDesignTables(string url, Action<Outcome>? del) => AskFor(DesignBundle.Static, url, del);
    public IEnumerator DownloadDynamicDesignTables(string url, Action<Outcome>? del) => AskFor(DesignBundle.Dynamic, url, del);
    public IEnumerator DownloadAllDesignTables(string url, Action<Outcome>? del) => AskFor(DesignBundle.All, url, del);
}
