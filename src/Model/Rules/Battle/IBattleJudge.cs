using Orvane.Model.Records.Battle;

namespace Orvane.Model.Rules.Battle;

/// <summary>
/// Fights a battle with its stored commands, seen by nobody. The server asks it, since what a client tells of a battle's end is only
/// a claim. It may be asked from any thread and for several battles at once.
/// </summary>
public interface IBattleJudge
{
    /// <summary>Fights the battle to its end. The battle's own record stays as it is.</summary>
    BattleVerdict Judge(OvBattle battle);

    /// <summary>The battle as it stands after that frame: both ships, then the missiles and the crafts in flight.</summary>
    IReadOnlyList<OvObject> StateAt(OvBattle battle, int frame);
}
