namespace Orvane.Game.Tests;

public sealed class TemplateTests
{
    [Fact]
    public void Every_shipped_template_binds()
    {
        IReadOnlyList<string> faults = Benches.Shipped().Stage.Templates.Check();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
