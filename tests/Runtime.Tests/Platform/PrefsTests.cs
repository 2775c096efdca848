using System.Text;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class PrefsTests
{
    private readonly MemoryFiles files = new();
    private readonly List<string> warnings = [];

    [Fact]
    public void Saved_settings_come_back_with_their_types()
    {
        Prefs prefs = Open();
        prefs.Set("volume", 0.1f);
        prefs.Set("frames", -30);
        prefs.Set("name", "Zoë \"Ace\"");
        prefs.Save();
        prefs.Set("frames", 60);

        Prefs later = Open();
        Assert.Equal(0.1f, later.GetFloat("volume"));
        Assert.Equal(-30, later.GetInt("frames"));
        Assert.Equal("Zoë \"Ace\"", later.GetText("name"));
    }

    [Fact]
    public void What_is_missing_or_no_number_is_the_default()
    {
        Prefs prefs = Open();
        prefs.Set("name", "Ace");
        Assert.Equal((7, 0.5f, "none"), (prefs.GetInt("name", 7), prefs.GetFloat("volume", 0.5f), prefs.GetText("language", "none")));
    }

    [Theory]
    [InlineData("{ \"name\": \"Ace\", ")]
    [InlineData("{ \"name\": 5 }")]
    [InlineData("")]
    public void A_broken_file_is_kept_aside_and_said_once(string broken)
    {
        files.Write("prefs.json", Encoding.UTF8.GetBytes(broken));
        Prefs prefs = Open();
        prefs.Set("frames", 30);
        prefs.Save();
        Assert.Contains("prefs.json.broken", Assert.Single(warnings));
        Assert.Equal(broken, Encoding.UTF8.GetString(files.Read("prefs.json.broken")));
        Assert.Equal(30, Open().GetInt("frames"));
    }

    [Fact]
    public void Files_that_only_root_may_read_make_room()
    {
        Open().Save();
        files.Foreign.UnionWith(files.List(""));
        Prefs prefs = Open();
        prefs.Set("frames", 30);
        prefs.Save();
        Assert.Equal(30, Open().GetInt("frames"));
        Assert.Equal(["prefs.json.broken", "prefs.json.copy.broken"], files.Foreign.Order());
    }

    [Theory]
    [InlineData("prefs.json")]
    [InlineData("prefs.json.copy")]
    public void One_damaged_file_after_the_other_costs_no_setting(string first)
    {
        Prefs prefs = Open();
        prefs.Set("frames", 30);
        prefs.Save();
        foreach (string file in new[] { first, "prefs.json", "prefs.json.copy", "prefs.json" })
        {
            files.Write(file, "?"u8);
            prefs = Open();
            Assert.Equal((30, false), (prefs.GetInt("frames"), prefs.IsLost));
        }
    }

    [Theory]
    [InlineData(null, "No space")]
    [InlineData("prefs.json", "Held", "Held")]
    public void A_disk_that_refuses_is_said_and_keeps_the_settings(string? held, params string[] reasons)
    {
        Prefs prefs = new(new BadDisk(held), warnings.Add);
        prefs.Set("frames", 30);
        prefs.Save();
        Assert.Equal(reasons.Length, warnings.Count);
        Assert.All(reasons.Zip(warnings), static said => Assert.Contains(said.First, said.Second));
        Assert.Equal(30, prefs.GetInt("frames"));
    }

    private Prefs Open() => new(files, warnings.Add);

    /// <summary>It is full, and another program may hold a file on it.</summary>
    private sealed class BadDisk(string? held) : IFiles
    {
        public bool Exists(string path) => path == held;
        public byte[] Read(string path) => throw new IOException("Held by another program.");
        public void Write(string path, ReadOnlySpan<byte> bytes) => throw new IOException("No space left on the device.");
        public void Delete(string path) { }
        public IEnumerable<string> List(string folder) => [];
        public long SizeOf(string path) => throw new FileNotFoundException(path);
        public DateTime ChangedAt(string path) => throw new FileNotFoundException(path);
    }
}
