namespace Orvane.Game.Startup;

/// <summary>One stage of the way into the game.</summary>
/// <param name="Name">Tells whoever reports a failure where it was.</param>
/// <param name="Share">Of the progress bar, in percent.</param>
/// <param name="Failure">What the player reads when something comes between, after the reason.</param>
internal sealed record StartStage(string Name, int Share, string Failure, Func<Task> Pass);
