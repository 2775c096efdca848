namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>What would happen if the player let go now, and in a few words why, or why not.</summary>
public readonly record struct Prospect(ProspectKind Kind, string Words = "")
{
    public static Prospect Good(string words = "") => new(ProspectKind.Good, words);
    public static Prospect Bad(string words = "") => new(ProspectKind.Bad, words);
}
