namespace Orvane.Game.Startup.Files;

public static class FileExtensions
{
    extension(OvFile file)
    {
        /// <summary>Where the file is on the file host.</summary>
        public string DownloadUrl => Configuration.Instance.AssetDownloadUrl + file.AwsFilename;
    }
}
