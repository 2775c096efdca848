namespace Orvane.Game.Home.Menus.Research;

/// <summary>A research in the laboratory's list, below the heading of that name.</summary>
public sealed record ListedResearch(ResearchDesign Design, string Heading);
