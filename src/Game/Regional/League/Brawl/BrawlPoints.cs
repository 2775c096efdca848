namespace Orvane.Game.Regional.League.Brawl;

/// <summary>A battle for points as the player's log tells it. Whoever brings no points has lost.</summary>
public sealed record BrawlPoints(string Sentence, int Points)
{
    public bool IsWon => Points > 0;

    public static BrawlPoints OfAttack(ChinaLeagueBrawlPointChangeRecordDesign battle) => Describe(battle.AttackerScoreChange,
        "<color=green>成功</color><color=#00CFD7>攻击了</color>{0}", "<color=red>失败</color><color=#00CFD7>攻击了</color>{0}", battle.DefendUserName,
        battle.DefendUserAllianceName);

    public static BrawlPoints OfDefence(ChinaLeagueBrawlPointChangeRecordDesign battle) => Describe(battle.DefenderScoreChange,
        "<color=green>成功</color><color=#00CFD7>防御了</color>{0}", "<color=red>失败</color><color=#00CFD7>防御了</color>{0}", battle.AttackUserName,
        battle.AttackUserAllianceName);

    /// <summary>A captain who was too strong is named with their fleet.</summary>
    private static BrawlPoints Describe(int points, string won, string lost, string? name, string? fleet)
    {
        string other = (name ?? "").WithoutMarks();
        if (points < 1 && !string.IsNullOrEmpty(fleet)) other = "{0}(<color=yellow>{1}</color>)".Translate(other, fleet.WithoutMarks());
        return new((points < 1 ? lost : won).Translate(other), points);
    }
}
