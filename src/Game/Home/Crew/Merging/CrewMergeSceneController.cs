namespace Orvane.Game.Home.Crew.Merging;

/// <summary>The scene in which two crew members become one. All three are set before it is entered.</summary>
public sealed class CrewMergeSceneController : TempSingleton<CrewMergeSceneController>
{
    private static readonly PerRun<OvMainCharacter?> left = new();
    private static readonly PerRun<OvMainCharacter?> right = new();
    private static readonly PerRun<OvMainCharacter?> merged = new();

    public static OvMainCharacter? mergingCharacter1 { get => left.Value; set => left.Value = value; }
    public static OvMainCharacter? mergingCharacter2 { get => right.Value; set => right.Value = value; }
    public static OvMainCharacter? MergedOvCharacter { get => merged.Value; set => merged.Value = value; }
}
