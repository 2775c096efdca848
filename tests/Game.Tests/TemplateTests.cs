using System.Text;
using System.Text.RegularExpressions;
using Orvane.Headless;

namespace Orvane.Game.Tests;

public sealed class TemplateTests
{
    [Fact]
    public void Every_shipped_template_binds()
    {
        IReadOnlyList<string> faults = Benches.Shipped().Stage.Templates.Check();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Most panels are written after it.</summary>
    [Fact]
    public void The_example_in_the_readme_opens()
    {
        IFiles shipped = new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"));
        MemoryFiles content = new();
        foreach (string file in shipped.List("templates").Append("art/index.json")) content.Write(file, shipped.Read(file));
        foreach (Match example in Regex.Matches(shipped.ReadText("templates/README.md"), "```xml\n<!-- (.*) -->\n([^`]*)```"))
            content.Write($"templates/Example/{example.Groups[1]}", Encoding.UTF8.GetBytes(example.Groups[2].Value));
        Bench bench = new(content, typeof(Game.Net.Transport.SimpleManager).Assembly, typeof(LockerPanel).Assembly);
        bench.Open("LockerPanel");
        Assert.Equal("Locker", bench.TextOf("titleText"));
        bench.Click("lookButton");
        Assert.Equal("Thing 0", bench.TextOf("chosenText"));
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Every_part_of_the_kit_is_in_its_gallery()
    {
        IFiles content = new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"));
        string gallery = content.ReadText("templates/Kit/KitGallery.xml");
        Assert.All(content.List("templates/Kit/Parts"), part => Assert.Contains($"<{Path.GetFileNameWithoutExtension(part)}", gallery));
    }
}
