namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// The lookups of one battle: designs come from whoever has them, the time is that of the battle. So one can be fought beside
/// another, and years after its day.
/// </summary>
public sealed class BattleLookups(Lookups outer, OvBattle battle) : Lookups
{
    private BattleReport? report;

    public override DateTime CurrentTime => battle.BattleDate;
    public override OvBattle CurrentBattle => battle;

    /// <summary>Null before both ships are complete.</summary>
    public override BattleReport? CurrentBattleReport => report;

    public override Setting? Setting => outer.Setting;
    public override bool IsRegional => outer.IsRegional;

    public void BeginReport() => report = new(battle);

    public override T? Find<T>(int id) where T : class => outer.Find<T>(id);
    public override IReadOnlyList<T> ListOf<T>() => outer.ListOf<T>();
    public override string Translate(string text) => outer.Translate(text);
    public override void Warn(string text) => outer.Warn(text);
}
