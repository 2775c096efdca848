namespace Orvane.Game.Startup;

/// <summary>The way into the game ends here. What tells the player why also leads them on.</summary>
/// <param name="reason">For the log, which players send to the support.</param>
internal sealed class DeadEnd(string reason, Action tell) : Exception(reason)
{
    public void Tell() => tell();
}
