using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Deeds;

/// <summary>What it takes to accept a battle.</summary>
public static class BattleTolls
{
    /// <summary>How much the prize is only a scan tells, so this doesn't.</summary>
    public static Toll Accept(OvUser captain, OvShip ship, OvBattle battle)
    {
        Lookups game = Lookups.Current;
        string lost = string.Join(", ", BattleSpoils.WonBy(captain, battle, OutcomeType.AttackerWon)
            .Where(won => won.Missed(ship, BattleSpoils.IsForMember(captain, battle)).quantity > 0)
            .Select(static won => CurrencyNames.GetNameForCurrencyTypeAndId(won.Type)));
        // What takes no power works on, or has nothing to do in a battle.
        string resting = string.Join(", ", ship.Rooms
            .Where(static room => room is { RoomStatus: RoomStatus.Upgrading, RoomDesign.PowerWanted: > 0 })
            .Select(static room => room.RoomName).Distinct());
        return new()
        {
            Goes = TellLast(captain, battle)
                ?? (ship.ImmunityTimeRemaining > 0 && battle.EndsImmunity() ? game.Translate("This attack ends your immunity.") : null),
            Wasted = lost.Length > 0 ? game.Translate("Your stores can't take the whole prize: {0}.", lost) : null,
            Binds = resting.Length > 0 ? game.Translate("At rest until the work is done: {0}", resting) : null,
        };
    }

    /// <summary>Null when the player can try again today.</summary>
    private static string? TellLast(OvUser captain, OvBattle battle)
    {
        Lookups game = Lookups.Current;
        return battle.BattleType == BattleType.Raid ? game.Translate("This is your raid for today, won or lost.")
            : game.Find<MissionDesign>(battle.MissionDesignId) is not { } mission || !MissionOffers.IsLastAttempt(mission, captain) ? null
            : game.Translate(mission.MissionType == MissionDesignType.Surprise
                ? "This is your only try." : "This is your last try for today.");
    }
}
