namespace Orvane.Game.Startup;

/// <summary>One stage of the way into the game.</summary>
/// <param name="Name">For whoever looks for what takes so long.</param>
/// <param name="Share">Of the progress bar, in percent.</param>
/// <param name="Failure">What the player reads when something comes between, before the reason.</param>
internal sealed record StartStage(string Name, int Share, string Failure, Func<Task> Pass);
