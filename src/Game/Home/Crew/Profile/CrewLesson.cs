namespace Orvane.Game.Home.Crew.Profile;

/// <summary>How something that a crew member can do is trained.</summary>
/// <param name="Learned">The points that were spent on it.</param>
/// <param name="Stat">What lessons teach of it.</param>
internal sealed record CrewLesson(string Sign, Func<OvCharacter, int> Learned, TrainingStat Stat)
{
    public string Icon => $"Training_{Sign}_icon";
}
