namespace Orvane.Model.Records.League.Layouts;

/// <summary>Which of their ships for the league the player changes now.</summary>
public sealed class UseSaveIndex : OvObject
{
    [Wire("curSaveIndex")] public int CurSaveIndex { get; set; }
}
