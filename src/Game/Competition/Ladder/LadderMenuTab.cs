namespace Orvane.Game.Competition.Ladder;

public enum LadderMenuTab
{
    Starlog = 0,
    TopCaptains = 1,
    TopAlliances = 2,
    Tasks = 3,
    Achievements = 4,
    CrewCategory = 5,
    TopCaptainsSeasonal = 6,
    TopAlliancesSeasonal = 7,
    CollectionsCategory = 8,
    BadgesCategory = 9,
    SkinsCategory = 10,
}
