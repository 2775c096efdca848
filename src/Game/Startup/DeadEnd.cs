namespace Orvane.Game.Startup;

/// <summary>The way into the game ends here. What tells the player why also leads them on.</summary>
internal sealed class DeadEnd(Action tell) : Exception
{
    public void Tell() => tell();
}
