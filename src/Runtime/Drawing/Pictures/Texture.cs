namespace Orvane.Runtime;

/// <summary>
/// An image that the back end loads when it is drawn and lets go when it has not been for a while: a picture file, or
/// pixels made by the game.
/// </summary>
public sealed class Texture
{
    /// <summary>A picture of the shipped content, or of other files, such as downloaded ones.</summary>
    public Texture(string path, IFiles? files = null)
    {
        Path = path;
        Files = files;
    }

    /// <summary>Pixels are RGBA bytes, top row first.</summary>
    public Texture(int width, int height, byte[] pixels)
    {
        Width = width;
        Height = height;
        Pixels = pixels;
    }

    public string? Path { get; }
    public IFiles? Files { get; }
    public int Width { get; }

    /// <summary>Of a page of art, down to its last picture; 0 for other files.</summary>
    public int Height { get; internal set; }
    public byte[]? Pixels { get; }

    /// <summary>How often the pixels have changed.</summary>
    public int Version { get; private set; }

    /// <summary>Call it after writing to the pixels; they are shown from the next drawing on.</summary>
    public void Update() => Version++;
}
