namespace Orvane.Game.Home.Items;

/// <summary>What a training item can add to each value of a crew member.</summary>
public sealed class TrainingResultsPanel : Component;
