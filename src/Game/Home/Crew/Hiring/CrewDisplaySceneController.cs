namespace Orvane.Game.Home.Crew.Hiring;

/// <summary>The scene in which a new crew member steps forward.</summary>
public sealed class CrewDisplaySceneController : TempSingleton<CrewDisplaySceneController>
{
    private static readonly PerRun<OvMainCharacter?> purchased = new();
    private static readonly PerRun<DrawDesign?> lastDraw = new();

    /// <summary>Who steps forward: set before the scene is entered.</summary>
    public static OvMainCharacter? PurchasedOvCharacter { get => purchased.Value; set => purchased.Value = value; }

    /// <summary>The last draw, which the scene offers again.</summary>
    public static DrawDesign? currentDrawDesign { get => lastDraw.Value; set => lastDraw.Value = value; }
}
