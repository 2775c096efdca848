using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Engine.Shared.Extensions;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Adds up a captain's day: what screens and letters have promised, what has come since, and what is there. Whatever else came in
/// only hides a fault, and never makes one up.
/// </summary>
internal sealed partial class Evening(Player player)
{
    /// <summary>Long numbers are written short.</summary>
    private const double Slack = 0.02;

    private readonly Dictionary<string, double> promised = [], gained = [];

    /// <summary>What was in them, and whether any of it still waits.</summary>
    private readonly Dictionary<int, (string Inside, bool Waits)> letters = [];
    private HashSet<string> shown = [];
    private VictoryPanel? victory;
    private Dictionary<string, double> purse = Purse(player);

    /// <summary>The day begins. What has come overnight nobody has promised.</summary>
    public void Open()
    {
        purse = Purse(player);
        promised.Clear();
        gained.Clear();
    }

    /// <summary>Between two clicks: what the screen says now, and what has come since the last time.</summary>
    public void Look(Bench game)
    {
        Dictionary<string, double> now = Purse(player);
        foreach (string name in now.Keys) gained[name] = gained.GetValueOrDefault(name) + Math.Max(0, now[name] - purse[name]);
        purse = now;
        HashSet<string> lines = [.. game.Stage.FindAll<Text>().Where(static text => text.Object.IsShown).Select(static text => text.Value)];
        foreach (Match gain in lines.Except(shown).SelectMany(static line => Gain().Matches(line)))
        {
            string name = gain.Groups["name"].Value;
            promised[name] = promised.GetValueOrDefault(name) + ValueOf(gain);
        }
        shown = lines;
        if (game.Stage.Find<VictoryPanel>() is not { } panel || panel == victory) return;
        victory = panel;
        foreach ((string name, int won) in game.Ask(() => GainsOn(panel))) promised[name] = promised.GetValueOrDefault(name) + won;
    }

    /// <summary>The day in a line, and what doesn't come out even.</summary>
    public (string Sum, string[] Faults) Close()
    {
        string sum = string.Join(", ", purse.Select(entry =>
            $"{entry.Key} {promised.GetValueOrDefault(entry.Key)} promised, {gained.GetValueOrDefault(entry.Key)} came, {entry.Value} there"));
        string[] faults = [.. Purses(), .. player.See(own => Letters(own).Concat(Attempts(own)).Concat(Crew(own)).ToArray())];
        int fights = player.See(static own => own.All<OvBattle>().Count(battle => battle.BattleEndDate.Date == own.Now.Date));
        return ($"{sum}; {letters.Count} gifts by letter, {fights} battles and stories", faults);
    }

    private IEnumerable<string> Purses() => promised
        .Where(entry => gained.GetValueOrDefault(entry.Key) < entry.Value * (1 - Slack))
        .Select(entry => $"The screen promised {entry.Value} {entry.Key}, and {gained.GetValueOrDefault(entry.Key)} have come.");

    /// <summary>What was in a letter is still in it, or was taken.</summary>
    private IEnumerable<string> Letters(LocalServer.Player own)
    {
        foreach (OvMessage letter in own.All<OvMessage>()
            .Where(static letter => letter.ActivityType is ActivityType.Reward or ActivityType.RewardCollected))
        {
            string inside = string.Join('|', letter.ArgumentResourceGroup.Concat(letter.ActivityArgumentResourceGroup)
                .Select(static gift => OvResourceGroup.Write([gift])).Order(StringComparer.Ordinal));
            if (letters.TryGetValue(letter.MessageId, out (string Inside, bool) before) && before.Inside != inside)
                yield return $"The letter \"{letter.MessageString}\" had {before.Inside} in it, and now {inside}.";
            letters[letter.MessageId] = (inside, letter.ActivityArgumentResourceGroup.Length > 0);
        }
        foreach (int gone in letters.Keys.Except(own.All<OvMessage>().Select(static letter => letter.MessageId)).ToArray())
        {
            if (letters[gone].Waits) yield return $"A letter with {letters[gone].Inside} is gone.";
            letters.Remove(gone);
        }
    }

    /// <summary>Each attempt at a mission was a fight or a story.</summary>
    private static IEnumerable<string> Attempts(LocalServer.Player own) => own.Get<OvUser>().DailyMissionsAttempted
        .Select(attempts => (Mission: attempts.Key, Used: attempts.Value, Played: own.All<OvBattle>().Count(battle =>
            battle.MissionDesignId == attempts.Key && battle.OutcomeType != OutcomeType.Waiting && battle.BattleDate.Date == own.Now.Date)))
        .Where(static attempts => attempts.Used > attempts.Played)
        .Select(static attempts =>
            $"Mission {attempts.Mission} was played {attempts.Played} times, and {attempts.Used} attempts are used up.");

    private static IEnumerable<string> Crew(LocalServer.Player own) => own.All<OvMainCharacter>()
        .Where(member => member.RoomId != 0 && own.Find<OvMainRoom>(member.RoomId) is not { RoomStatus: not RoomStatus.Inventory })
        .Select(static member => $"{member.CharacterName} is in a room that isn't there.");

    private static Dictionary<string, double> Purse(Player player) => player.See(static own => new Dictionary<string, double>
    {
        ["Minerals"] = own.Ship.TotalMinerals, ["Gas"] = own.Ship.TotalGas, ["Ridudiv"] = own.Get<OvUser>().Credits,
    });

    /// <summary>There only pictures say what it is.</summary>
    private static (string Name, int Won)[] GainsOn(VictoryPanel panel) => panel.Subject.IsForSport ? [] :
        [.. from kind in new[] { CurrencyType.Mineral, CurrencyType.Gas, CurrencyType.Ridudiv }
            let sign = new OvResourceGroup(kind, 1).GetSpriteForReward()
            from gain in panel.Subject.Won
            where gain.Picture == sign
            select (new OvResourceGroup(kind, 1).GetRewardName(), gain.Quantity + gain.Bonus)];

    private static double ValueOf(Match gain) =>
        double.Parse(gain.Groups["digits"].Value.Replace(",", ""), CultureInfo.InvariantCulture)
        * gain.Groups["short"].Value switch { "K" => 1e3, "M" => 1e6, _ => 1 };

    [GeneratedRegex(@"\+(?:<[^>]*>)*(?<digits>\d(?:[\d.,]*\d)?)(?<short>[KM])?(?:<[^>]*>)* (?<name>Minerals|Gas|Ridudiv)\b")]
    private static partial Regex Gain();
}
