namespace Orvane.Runtime.Tests;
public sealed class Placeholder { [Fact] public void Runs() => Assert.NotNull(typeof(Placeholder).Assembly.Location); }
