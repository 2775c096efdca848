namespace Orvane.Game.Startup.Files;

public sealed partial class AssetController
{
    public static string GetContentType(string type) => type switch
    {
        "Image/png" => ".png",
        "audio/x-wav" or "audio/wav" => ".wav",
        "audio/ogg" => ".ogg",
        "audio/mp3" => ".mp3",
        "application/octet-stream" => ".caf",
        _ => "",
    };
}
