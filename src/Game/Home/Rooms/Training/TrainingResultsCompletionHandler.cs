namespace Orvane.Game.Home.Rooms.Training;

/// <summary>Hears what a training has made of a crew member.</summary>
public sealed class TrainingResultsCompletionHandler : CompletionHandler;
