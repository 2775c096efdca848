namespace Orvane.Game.Engine.Media;

/// <summary>Where sounds come from. Once read, a clip stays for the whole run.</summary>
public sealed partial class SoundManager
{
    private AudioClip? GetClip(Dictionary<string, AudioClip> known, string name, OvFile? file = null)
    {
        if (!known.TryGetValue(name, out AudioClip? clip) && (clip = Read(name, file)) != null) known.Add(name, clip);
        return clip;
    }

    /// <summary>
    /// Looks among the game's own sounds, the downloaded files and the file's record.
    /// Names come from the server too: what could be a path is no downloaded file.
    /// </summary>
    private AudioClip? Read(string name, OvFile? file)
    {
        try
        {
            if (Stage.Sounds.Find(file?.Filename ?? name) is { } own) return own;
            string path = $"{AssetFileManager.assetRootPath}/{name}";
            if (FileHost.IsPlainName(name) && Stage.Platform.Data.Exists(path))
                return Stage.Platform.Audio.Read(name, () => Stage.Platform.Data.Read(path));
        }
        catch (IOException fault)
        {
            OvsDebug.Log($"{name}: {fault.Message}");
            return null;
        }
        return file is { InMemory: true, ByteData: { } bytes } ? Stage.Platform.Audio.Read(name, () => bytes) : null;
    }
}
