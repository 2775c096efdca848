using System.Globalization;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Battle;

namespace Orvane.Model.Rules.Battle;

/// <summary>
/// The text behind the checksum of a battle's end. It holds sums over the tables by which the battle was fought, so a game with
/// others than the server's is noticed. The sums wrap.
/// </summary>
public static class DesignChecksum
{
    public static string TextOf(OvBattle battle, int shipHp, int endFrame, string accessToken, string key,
        IEnumerable<MissileDesign> missiles, IEnumerable<CharacterDesign> crew,
        IEnumerable<RoomDesign> rooms) => string.Create(CultureInfo.InvariantCulture,
            $"{Sum(missiles, OfMissile)}{Sum(crew, OfMember)}{Sum(rooms, OfRoom)}{battle.BattleId}{battle.AttackingShipId}{battle.DefendingShipId}{accessToken}{shipHp}{endFrame}{key}");

    private static int Sum<T>(IEnumerable<T> rows, Func<T, int> value) => rows.Aggregate(0, (sum, row) => unchecked(sum + value(row)));

    private static int OfMissile(MissileDesign missile) =>
        unchecked(Hundredths(missile.SystemDamage, missile.HullDamage, missile.CharacterDamage) + missile.EMPLength);

    private static int OfRoom(RoomDesign room) => unchecked(room.ReloadTime + room.DefaultDefenceBonus);

    private static int OfMember(CharacterDesign member) => unchecked(
        Hundredths(member.Attack, member.FinalAttack, member.Repair, member.FinalRepair, member.SpecialAbilityArgument)
        + Hundredths(member.Pilot, member.Engine, member.Science, member.Weapon, member.Research)
        + Hundredths(member.FinalPilot, member.FinalEngine, member.FinalScience, member.FinalWeapon, member.FinalResearch)
        + member.Hp + member.FinalHp + member.SpecialAbilityFinalArgument);

    private static int Hundredths(params ReadOnlySpan<double> values)
    {
        int sum = 0;
        foreach (double value in values) sum = unchecked(sum + BattleMath.Hundredths(value));
        return sum;
    }
}
