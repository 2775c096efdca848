namespace Orvane.Game.Startup;

public sealed partial class AssetFileManager
{
    /// <summary>A download that is under way.</summary>
    public sealed class DownloadPayload
    {
        /// <summary>How many of its files have failed too often.</summary>
        public int DownloadFails => Pending.Noted(0);
    }
}
