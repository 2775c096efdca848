using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Orvane.Game.Tests;

public sealed class TemplateTests
{
    /// <summary>Also without the attic, which has its own.</summary>
    [Fact]
    public void Every_shipped_template_binds()
    {
        string[] faults = [.. Benches.Shipped().Stage.Templates.Check().Where(static fault => !fault.StartsWith("templates/Unused/"))];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    /// <summary>Most panels are written after it.</summary>
    [Fact]
    public void The_example_in_the_readme_opens()
    {
        IFiles shipped = TestServer.Shipped;
        Bench bench = Benches.ShippedWith(Regex.Matches(shipped.ReadText("templates/README.md"), "```xml\n<!-- (.*).xml -->\n([^`]*)```")
            .Select(example => (example.Groups[1].Value, example.Groups[2].Value)).ToArray());
        bench.Open("LockerPanel");
        Assert.Equal("Locker", bench.TextOf("titleText"));
        bench.Click("lookButton");
        Assert.Equal("Thing 0", bench.TextOf("chosenText"));
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    /// <summary>Whoever presses the words means the switch.</summary>
    [Fact]
    public void The_words_of_a_switch_stand_on_it()
    {
        IFiles content = TestServer.Shipped;
        Assert.All(content.List("templates").Where(static path => path.EndsWith(".xml", StringComparison.Ordinal)), path =>
            Assert.DoesNotContain(XDocument.Parse(content.ReadText(path)).Descendants("Toggle"),
                static toggle => toggle.IsEmpty && toggle.Parent?.Element("Text") != null));
    }

    [Fact]
    public void Every_part_of_the_kit_is_in_its_gallery()
    {
        IFiles content = TestServer.Shipped;
        string gallery = content.ReadText("templates/Kit/KitGallery.xml");
        Assert.All(content.List("templates/Kit/Parts"), part => Assert.Contains($"<{Path.GetFileNameWithoutExtension(part)}", gallery));
    }
}
