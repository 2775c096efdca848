using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Orvane.Game.Engine.Files;

/// <summary>The pictures and sounds that were downloaded. Others ask it for sprites cut from them.</summary>
public sealed partial class AssetFileManager : SingletonManager<AssetFileManager>, IOutlivesPlayer
{
    /// <summary>Holds the picture that stands for missing ones. The game has one of its own.</summary>
    private const int PlaceholderFileId = 1537;

    private static readonly PerRun<string> rootPath = new(() => "");

    private readonly ConditionalWeakTable<OvFile, Texture> textures = [];

    /// <summary>The folder of the current server's files, in the player's data; empty before it was looked for.</summary>
    public static string assetRootPath => rootPath.Value;

    /// <summary>Finds that folder; asked to delete, it forgets the one of the last server, not its files.</summary>
    public static new void ResetDirectoryPaths(bool deletePaths)
    {
        if (deletePaths || assetRootPath.Length == 0)
            rootPath.Value = Path.Join(Configuration.Instance.DeviceStoragePath, "AssetFiles", Configuration.Instance.Server)
                .Replace('\\', '/');
    }

    /// <summary>By the server's clock; the game's first day for a file that isn't there.</summary>
    public DateTime GetLastModifiedDateOfFile(string path) => Stage.Platform.Data.Exists(path)
        ? Stage.Platform.Data.ChangedAt(path) + GameHooks.Current.User.serverTimeDiff : Configuration.Instance.OriginDate;

    /// <summary>Where a file's copy lies, or would. Names come from the server: one that leads elsewhere has no place.</summary>
    public static string? PathOf(OvFile file) =>
        file.AwsFilename.Length > 0 && file.AwsFilename.Split('/').All(FileHost.IsPlainName) ? $"{assetRootPath}/{file.AwsFilename}" : null;

    /// <summary>
    /// The piece of a file's picture whose lower edge is yStart below the top. Without borders of its own, a third on each
    /// side keeps its size when the sprite is stretched.
    /// </summary>
    public Sprite? ConvertAssetToSprite(OvFile file, float xStart, float yStart, float width, float height,
        bool customBorder = false, float borderX = 0, float borderY = 0, float borderZ = 0, float borderW = 0)
    {
        if (file.UseLocalFile) return Stage.Sprites.Missing;
        if (TextureOf(file) is not { } texture) return null;
        Insets borders = customBorder ? new(borderX, borderW, borderZ, borderY) : Thirds(width, height);
        return new(file.Filename, texture, new(xStart, yStart - height, width, height), borders);
    }

    /// <summary>Null for what is no picture.</summary>
    public Sprite? ConvertBase64StringToSprite(string base64)
    {
        const int SizeAt = 16, Needed = 24;
        byte[] picture = new byte[base64.Length];
        if (!Convert.TryFromBase64String(base64, picture, out int length) || length < Needed || picture[1] != 'P') return null;
        int width = BinaryPrimitives.ReadInt32BigEndian(picture.AsSpan(SizeAt));
        int height = BinaryPrimitives.ReadInt32BigEndian(picture.AsSpan(SizeAt + 4));
        return new("", new("picture.png", new HeldFile(picture[..length])), new(0, 0, width, height), Thirds(width, height));
    }

    private Texture? TextureOf(OvFile file)
    {
        if (textures.TryGetValue(file, out Texture? known)) return known;
        Texture? texture = file is { InMemory: true, ByteData: { } bytes } ? new(file.AwsFilename, new HeldFile(bytes))
            : PathOf(file) is { } path && Stage.Platform.Data.Exists(path) ? new(path, Stage.Platform.Data) : null;
        if (texture != null) textures.Add(file, texture);
        return texture;
    }

    private static Insets Thirds(float width, float height) => new((int)width / 3, (int)height / 3, (int)width / 3, (int)height / 3);

    /// <summary>A picture that is on no disk.</summary>
    private sealed class HeldFile(byte[] content) : IFiles
    {
        public bool Exists(string path) => true;
        public byte[] Read(string path) => content;
        public long SizeOf(string path) => content.Length;
        public DateTime ChangedAt(string path) => default;
        public IEnumerable<string> List(string folder) => [];
        public void Write(string path, ReadOnlySpan<byte> bytes) => throw new NotSupportedException();
        public void Delete(string path) => throw new NotSupportedException();
    }
}
