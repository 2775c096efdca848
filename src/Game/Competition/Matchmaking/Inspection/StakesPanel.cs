using Orvane.Game.Net.Transport;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>What a battle would bring and cost. How much there is to win is a guess until a scan.</summary>
public sealed class StakesPanel : Component
{
    private Stake minerals = null!, gas = null!, supply = null!, trophies = null!, stars = null!, things = null!;

    /// <summary>Some battles have no stakes but the win.</summary>
    public bool IsEmpty => !new[] { minerals, gas, supply, trophies, stars, things }.Any(static stake => stake.Object.Active);

    public void ShowDefaultMatchInfo(OvBattle battle)
    {
        OvShip? own = battle.AttackingOvShip;
        minerals.Show(StakeTexts.Guess(battle.AttackerWinMineralsResult, battle.AttackerBaseWinMineralsResult, own?.MineralCapacity ?? 0),
            battle.AttackerLoseMineralsResult);
        gas.Show(StakeTexts.Guess(battle.AttackerWinGasResult, battle.AttackerBaseWinGasResult, own?.GasCapacity ?? 0),
            battle.AttackerLoseGasResult);
        supply.Show(StakeTexts.Exact(battle.AttackerWinSupplyResult, battle.AttackerBaseWinSupplyResult));
        PotentialTrophyReward? guess = TrophyGuess(battle);
        trophies.Show(guess?.ToString().Translate(), battle.LoseTrophyResult, ColorHelper.GetColor(guess switch
        {
            PotentialTrophyReward.EVEN => ColorHelper.ColorPresets.Unique,
            PotentialTrophyReward.LOWER => ColorHelper.ColorPresets.Elite,
            _ => ColorHelper.ColorPresets.Hero,
        }));
        stars.Show(battle.IsStarBattle ? StakeTexts.Exact(battle.AttackerWinScoreResult, battle.AttackerBaseWinScoreResult) : null,
            color: Rarity.Legendary.RarityColor());
        things.Show(StakeTexts.Things(battle) is { Length: > 0 } ? "???" : null, loss: null);
    }

    public void ShowStakes(OvBattle battle)
    {
        minerals.Show(StakeTexts.Exact(battle.AttackerWinMineralsResult, battle.AttackerBaseWinMineralsResult),
            battle.AttackerLoseMineralsResult);
        gas.Show(StakeTexts.Exact(battle.AttackerWinGasResult, battle.AttackerBaseWinGasResult), battle.AttackerLoseGasResult);
        supply.Show(StakeTexts.Exact(battle.AttackerWinSupplyResult, battle.AttackerBaseWinSupplyResult));
        trophies.Show(battle.WinTrophyResult < 1 ? null : battle.WinTrophyResult.ToAmountString(), battle.LoseTrophyResult);
        things.Show(StakeTexts.Things(battle) is { Length: > 0 } names ? names : null, loss: null);
    }

    /// <summary>Null where no trophies are at stake, as in a challenge.</summary>
    private static PotentialTrophyReward? TrophyGuess(OvBattle battle)
    {
        if (battle.WinTrophyResult < 1) return null;
        if (InspectUI.HasLegendaryAttack && SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.LegendaryLeague))
            return (battle.DefendingOvUser?.Trophy ?? 0).CompareTo(My.User.Trophy) switch
            {
                0 => PotentialTrophyReward.EVEN,
                > 0 => PotentialTrophyReward.HIGHER,
                _ => PotentialTrophyReward.LOWER,
            };
        return StakeTexts.TrophiesOf(battle.WinTrophyResult, battle.LoseTrophyResult);
    }
}
