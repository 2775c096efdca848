namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>The scenes of the game; the names are the scenes' own.</summary>
public enum GameSceneName
{
    Unknown = 0,
    AdventureScene = 1,
    BattleScene = 2,
    CrewDisplayScene = 3,
    CrewMergeScene = 4,
    InspectScene = 5,
    IntroScene = 6,
    LoadingScene = 7,
    LotteryScene = 8,
    MainScene = 9,
    RewardCollectionScene = 10,
    StoryScene = 11,
    TournamentRewardScene = 12,
    QuizScene = 13,
    CrateRewardScene = 14,
    LeagueMainScene = 15,
    CreateRoleScene = 16,
    StartingScene = 17,
}
