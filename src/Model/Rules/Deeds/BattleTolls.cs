using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Deeds;

/// <summary>A battle is accepted.</summary>
public static class BattleTolls
{
    public static Toll Accept(OvUser captain, OvShip ship, OvBattle battle)
    {
        Lookups game = Lookups.Current;
        string lost = CurrencyNames.List(BattleSpoils.WonBy(captain, battle, OutcomeType.AttackerWon)
            .Select(won => won.Missed(ship, BattleSpoils.IsForMember(captain, battle))));
        return new()
        {
            Goes = battle.BattleType == BattleType.Raid ? game.Translate("This is your raid for today, won or lost.") : null,
            Wasted = lost.Length > 0 ? game.Translate("Your stores have no place for {0} of the prize.", lost) : null,
        };
    }
}
