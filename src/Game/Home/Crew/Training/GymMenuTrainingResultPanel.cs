namespace Orvane.Game.Home.Crew.Training;

/// <summary>How much a training can add to one value.</summary>
public sealed class GymMenuTrainingResultPanel : Component;
