namespace Orvane.Game.Home.Rooms.Training;

/// <summary>All trainings, and the requests by which crew members train.</summary>
public sealed partial class TrainingManager : DesignManager<TrainingManager>;
