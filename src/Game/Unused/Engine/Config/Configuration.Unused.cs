/*
 * Derives feature switches and the key and cluster for Pusher from the server's name, stored
 * values and the debug setting.
 */
namespace Orvane.Game.Engine.Config;

public sealed partial class Configuration
{
    public bool GraphicsOptimizerEnabled => false;
    /// <summary>
    /// The stored value says disabled, so 0 means enabled.
    /// </summary>
    public bool FacebookEnabled => Stored("FacebookDisabled") == 0;
    public bool IsChinaServer => Server is "China" or "ChinaDev" or "ChinaTapTap";

    public string PusherAPIKey
    {
        get
        {
            // Debugging takes the Dev key, except on the three China servers, which keep their own
            // name.
            string server = Settings.IsDebug && !IsChinaServer ? "Dev" : Server;
            return Deployment.PusherKeys.GetValueOrDefault(server) ?? Deployment.PusherKeys.GetValueOrDefault("", "");
        }
    }

    public string PusherCluster => IsChinaServer ? "ap3" : "mt1";
}
