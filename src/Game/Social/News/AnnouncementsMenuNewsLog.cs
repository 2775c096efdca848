namespace Orvane.Game.Social.News;

/// <summary>One line of the news at home. Each of these fills it.</summary>
public sealed class AnnouncementsMenuNewsLog : Component
{
    public void ShowTournamentCalender() => Pending.Note();
    public void ShowBattlePassCalender() => Pending.Note();
    public void ShowGlobalSituation(SituationDesign situationDesign) => Pending.Note();
    public void ShowNewPlayers() => Pending.Note();
    public void ShowRankings() => Pending.Note();
    public void ShowTrainingLogs() => Pending.Note();
    public void ShowMarketLogs() => Pending.Note();
    public void ShowMiningLogs() => Pending.Note();
}
