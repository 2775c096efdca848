namespace Orvane.Game.Engine.Config;

public sealed partial class Configuration
{
    public string PusherAPIKey
    {
        get
        {
            string server = Settings.IsDebug && !IsChinaServer ? "Dev" : Server;
            return Deployment.PusherKeys.GetValueOrDefault(server) ?? Deployment.PusherKeys.GetValueOrDefault("", "");
        }
    }

    public string PusherCluster => IsChinaServer ? "ap3" : "mt1";
}
