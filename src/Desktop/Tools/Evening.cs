using System.Text.RegularExpressions;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Engine.Popups.Panels;
using Orvane.Game.Engine.Shared.Extensions;
using Orvane.Game.Store.Crates;
using Orvane.Headless;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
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

    private static readonly string[] wealth = ["Minerals", "Gas", "Ridudiv"];

    private readonly Dictionary<string, double> promised = [], gained = [];

    /// <summary>What was in them, what of it was taken, and whether any of it still waits.</summary>
    private readonly Dictionary<int, (string Inside, OvResourceGroup[] Taken, bool Waits)> letters = [];

    /// <summary>All that is counted: wealth, things and people.</summary>
    private readonly HashSet<string> known = player.See(static own => new HashSet<string>([.. wealth,
        .. own.World.Tables.All<ItemDesign>().Select(static design => design.ItemDesignName),
        .. own.World.Tables.All<CharacterDesign>().Select(static design => design.CharacterDesignName)]));

    private readonly List<string> wrongLetters = [];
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
        foreach (string name in now.Keys)
            gained[name] = gained.GetValueOrDefault(name) + Math.Max(0, now[name] - purse.GetValueOrDefault(name));
        purse = now;
        HashSet<string> lines = [.. game.Stage.FindAll<Text>().Where(static text => text.Object.IsShown).Select(static text => text.Value),
            .. game.Stage.FindAll<RewardsAlertItem>().Where(static won => won.Object.IsShown).Select(static won => $"+{won.text.Value}"),
            .. game.Stage.FindAll<CrateRewardSceneController>().Where(static crate => crate.rewardItem.IsShown)
                .Select(static crate => crate.rewardItemNameText.Value.Split(" x")).Select(static won => $"+{won[^1]} {won[0]}")];
        foreach (Match gain in lines.Except(shown).SelectMany(static line => Gain().Matches(line)))
            if (known.Where(gain.Groups["words"].Value.StartsWith).MaxBy(static name => name.Length) is { } name)
                Promise(name, PriceReader.ValueOf(gain));
        shown = lines;
        player.Do(ReadLetters);
        if (game.Stage.Find<VictoryPanel>() is not { } panel || panel == victory) return;
        victory = panel;
        foreach ((string name, int won) in game.Ask(() => GainsOn(panel))) Promise(name, won);
    }

    /// <summary>The day in a line, and what doesn't come out even.</summary>
    public (string Sum, string[] Faults) Close()
    {
        string sum = string.Join(", ", wealth.Select(name =>
            $"{name} {promised.GetValueOrDefault(name)} promised, {gained.GetValueOrDefault(name)} came, {purse.GetValueOrDefault(name)} there")
            .Append($"{promised.Where(entry => !wealth.Contains(entry.Key)).Sum(static entry => entry.Value)} things and people promised"));
        string[] faults = [.. Purses(), .. wrongLetters, .. player.See(own => Attempts(own).Concat(Crew(own)).ToArray())];
        wrongLetters.Clear();
        int fights = player.See(static own => own.All<OvBattle>().Count(battle => battle.BattleEndDate.Date == own.Now.Date));
        return ($"{sum}; {letters.Count} gifts by letter, {fights} battles and stories", faults);
    }

    private IEnumerable<string> Purses() => promised
        .Where(entry => gained.GetValueOrDefault(entry.Key) < entry.Value * (1 - Slack))
        .Select(entry => $"The screen promised {entry.Value} {entry.Key}, and {gained.GetValueOrDefault(entry.Key)} have come.");

    private void Promise(string name, double quantity) => promised[name] = promised.GetValueOrDefault(name) + quantity;

    /// <summary>What was in a letter is still in it, or was taken and is there.</summary>
    private void ReadLetters(LocalServer.Player own)
    {
        foreach (OvMessage letter in own.All<OvMessage>()
            .Where(static letter => letter.ActivityType is ActivityType.Reward or ActivityType.RewardCollected))
        {
            string inside = string.Join('|', letter.ArgumentResourceGroup.Concat(letter.ActivityArgumentResourceGroup)
                .Select(static gift => OvResourceGroup.Write([gift])).Order(StringComparer.Ordinal));
            if (letters.TryGetValue(letter.MessageId, out (string Inside, OvResourceGroup[] Taken, bool) before))
            {
                if (before.Inside != inside)
                    wrongLetters.Add($"The letter \"{letter.MessageString}\" had {before.Inside} in it, and now {inside}.");
                foreach (OvResourceGroup gift in letter.ArgumentResourceGroup.Skip(before.Taken.Length))
                    if (NameOf(own, gift) is { } name) Promise(name, gift.quantity);
            }
            letters[letter.MessageId] = (inside, letter.ArgumentResourceGroup, letter.ActivityArgumentResourceGroup.Length > 0);
        }
        foreach (int gone in letters.Keys.Except(own.All<OvMessage>().Select(static letter => letter.MessageId)).ToArray())
        {
            if (letters[gone].Waits) wrongLetters.Add($"A letter with {letters[gone].Inside} is gone.");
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

    /// <summary>Wealth, things and people by their names.</summary>
    private static Dictionary<string, double> Purse(Player player) => player.See(static own =>
    {
        IEnumerable<(string Name, double Quantity)> all =
        [
            ("Minerals", own.Ship.TotalMinerals), ("Gas", own.Ship.TotalGas), ("Ridudiv", own.Get<OvUser>().Credits),
            .. own.All<OvMainItem>().Where(static item => item.ItemDesign is { ItemType: not (ItemType.Gas or ItemType.Mineral) })
                .Select(static item => (item.ItemDesign!.ItemDesignName, (double)item.Quantity)),
            .. own.All<OvMainCharacter>().Select(static member => (member.CharacterDesign!.CharacterDesignName, 1.0)),
        ];
        return all.GroupBy(static entry => entry.Name, static entry => entry.Quantity)
            .ToDictionary(static same => same.Key, static same => same.Sum());
    });

    private static string? NameOf(LocalServer.Player own, OvResourceGroup gift) => gift.resourceType switch
    {
        CurrencyType.Mineral => "Minerals",
        CurrencyType.Gas => "Gas",
        CurrencyType.Ridudiv => "Ridudiv",
        CurrencyType.Item => own.World.Get<ItemDesign>(gift.resourceId).ItemDesignName,
        CurrencyType.Character => own.World.Get<CharacterDesign>(gift.resourceId).CharacterDesignName,
        _ => null,
    };

    /// <summary>There only pictures say what it is.</summary>
    private static (string Name, int Won)[] GainsOn(VictoryPanel panel) => panel.Subject.IsForSport ? [] :
        [.. panel.Subject.Won.Where(static gain => gain.Item != null)
            .Select(static gain => (gain.Item!.ItemDesignName, gain.Quantity + gain.Bonus)),
            .. from kind in new[] { CurrencyType.Mineral, CurrencyType.Gas, CurrencyType.Ridudiv }
            let sign = new OvResourceGroup(kind, 1).GetSpriteForReward()
            from gain in panel.Subject.Won
            where gain.Picture == sign
            select (new OvResourceGroup(kind, 1).GetRewardName(), gain.Quantity + gain.Bonus)];

    [GeneratedRegex(@"\+(?:<[^>]*>)*(?<digits>\d(?:[\d.,]*\d)?)(?<short>[KM])?x?(?:<[^>]*>)* (?:<[^>]*>)*(?<words>[^<\n]+)")]
    private static partial Regex Gain();
}
