/*
 * Hashes text and reports game events. TrackingEvent collects fixed fields, adds the caller's
 * parameters and sends the report through UserManager if a trial site is configured. Otherwise
 * nothing is sent, and the callback gets a default outcome at once.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel;

public abstract partial class BaseChannelSDK
{
    /// <summary>In lower case.</summary>
    public string MD5Encrypt32(string text) => Checksums.Md5Sum(text);

    /// <summary>Reports anything else, for builds in which the game is tried out.</summary>
    public void TrackingEvent(string eventName, IReadOnlyDictionary<string, object> parameters, Action<Outcome>? del = null)
    {
        JsonObject report = new()
        {
            ["eventName"] = eventName,
            ["eventID"] = eventName,
            ["playerLevel"] = My.ShipLevel,
            ["isRelease"] = FeatureManager.ServerType() == "0" ? "0" : "1",
            ["pf"] = $"{GetPlatformType()}",
            ["channelID"] = NoChannel,
            ["token"] = UserManager.Instance.userLogin.accessToken,
        };
        // Written after the fixed fields, so a parameter called "playerLevel" replaces the one
        // above. The invariant culture keeps 1.5 as "1.5" whatever the player's language.
        foreach ((string name, object value) in parameters) report[name] = Convert.ToString(value, CultureInfo.InvariantCulture);
        // A site that is null or empty counts as not configured.
        if (Configuration.Deployment.OperatorTrials is { Length: > 0 } site)
            UserManager.Instance.AskOperator($"{site}/sdk/data-stat/talking-data.php", report, ended => del?.Invoke(ended), isReport: true);
        else del?.Invoke(default);
    }
}
