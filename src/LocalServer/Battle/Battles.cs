using System.Xml.Linq;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// A player's battles. One is offered (its outcome is Waiting), then fought (Playing), then it has ended. A player has one offer and one
/// fight at a time.
/// </summary>
internal static class Battles
{
    public const string OpponentLeft = "This opponent has left. Please look for another one.";

    private const int HighestSeed = 30_000, CalmForEachStorm = 3;

    /// <summary>Until then nothing but the opponent strikes: rooms that stand still can't be used to show how to fight.</summary>
    private const TutorialStep LastLessonInFight = TutorialStep.AdvanceBattleMonitor;

    private static readonly TimeSpan offered = TimeSpan.FromMinutes(10);
    private static readonly XElement nobody = XElement.Parse(new OvUser().Serialize());

    public static bool HasEnded(this OvBattle battle) => battle.OutcomeType is not (OutcomeType.Waiting or OutcomeType.Playing);

    /// <summary>
    /// The fight that the player has begun and not brought to an end, such as one in which their computer was switched off.
    /// </summary>
    public static OvBattle? Unfinished(Player player)
    {
        OvBattle? fight =
            player.All<OvBattle>().Find(static battle => battle.OutcomeType == OutcomeType.Playing && !battle.IsExpedition)
            ?? LiveMatches.Unfinished(player);
        if (fight == null) return null;
        // Without its recording nobody can go on with it, and it would keep the player from signing in.
        if (player.World.Find<Recording>(fight.BattleId) is { } recording
            && !BattleCommands.IsHeldAgain(fight, BattleCommands.Read(recording.Commands)))
            return fight;
        Withdraw(player.World.OwnerOf(fight), fight);
        return null;
    }

    /// <summary>The player's battle, or the one that another captain has begun and both look on at.</summary>
    public static OvBattle? FoughtBy(Player player, int id) => player.Find<OvBattle>(id)
        ?? (player.World.Find<OvBattle>(id) is { IsLive: true } live && live.DefendingUserId == player.Id ? live : null);

    /// <summary>The battles of ships that have ended, the newest first, whoever began them.</summary>
    public static IEnumerable<OvBattle> LogOf(Player player) => player.All<OvBattle>().Where(static battle => !battle.IsExpedition)
        .Concat(player.All<Defence>().Select(defence => player.World.Find<OvBattle>(defence.DefenceId)).OfType<OvBattle>())
        .Where(HasEnded).OrderByDescending(battle => battle.BattleDate).ThenByDescending(battle => battle.BattleId);

    /// <summary>Offers a battle. Both ships are kept as they are now.</summary>
    public static OvBattle Offer(Player player, BattleType type, Fighter own, Fighter other, Action<OvBattle>? detail = null)
    {
        ExpectHull(own.Ship.Hp, type == BattleType.Raid);
        if (own.Captain.Id == other.Captain.Id) throw new Refusal("You can't fight yourself.");
        LeaveOthers(player, own.Ship.Hp);
        OvBattle battle = Between(player.World, type, own, other, Weather);
        battle.RandomSeed = DrawSeed(count =>
            Luck(player, count, other.Number, before => before.BattleType == type && before.DefendingShipName == battle.DefendingShipName));
        if (player.Get<OvUser>().TutorialStatus <= (int)LastLessonInFight)
            battle.BackgroundId = DrawBackground(player.World, isCalm: true, Weather(int.MaxValue));
        detail?.Invoke(battle);
        Stakes.RaiseExperience(player, battle);
        player.Save(battle);
        player.Save(RecordingOf(player.World, battle, own, other));
        if (BattleFaults.Of(Whole(player.World, battle)) is not { } fault) return battle;
        player.World.Warn($"An offer of {own.Captain.Id} against {other.Captain.Id} is no battle. {fault}");
        throw new Refusal("Nobody can fight this opponent. Please look for another one.");

        // It is seen before the battle counts. So it lasts a day, and nobody turns round until it is calm.
        int Weather(int count) => Almanac.Draw(count, other.Number, DayOf(player), count);
    }

    /// <summary>
    /// The luck of a fight that is seen before it counts: a number below the one asked for. It stays until the player has fought, or for a
    /// day, so nobody looks again until it suits them.
    /// </summary>
    /// <param name="subject">The opponent, or the event of a mission.</param>
    /// <param name="isSuch">Tells which of the player's battles were the same fight.</param>
    public static int Luck(Player player, int count, int subject, Func<OvBattle, bool> isSuch) =>
        Almanac.Draw(count, subject, DayOf(player),
            player.All<OvBattle>().Count(battle => battle.HasEnded() && battle.BattleDate.Date == player.Now.Date && isSuch(battle)
                // Whoever has left before the fight has only looked.
                && player.Find<Recording>(battle.BattleId) is not { IsAttempt: true }));

    public static void ExpectHull(double hp, bool isRaid = false)
    {
        if (!HullRepair.CanFight(hp, isRaid)) throw new Refusal("Your hull needs repair first.");
    }

    /// <summary>
    /// A battle that nobody has begun yet. Its owner keeps it, with its
    /// recording. Weather and luck are drawn: a number below the one asked for.
    /// </summary>
    public static OvBattle Between(World world, BattleType type, Fighter own, Fighter other, Func<int, int> draw) => new()
    {
        BattleType = type,
        OutcomeType = OutcomeType.Waiting,
        BattleDate = world.CurrentTime,
        RandomSeed = DrawSeed(draw),
        BackgroundId = DrawWeather(world, draw(int.MaxValue)),
        AttackingUserId = own.Captain.Id,
        AttackingUserXml = Portray(own.Captain),
        AttackingShipId = own.Ship.ShipId,
        AttackingShipName = own.Ship.ShipName,
        AttackingAllianceName = own.Captain.AllianceName,
        AttackingAllianceSpriteId = own.Captain.AllianceSpriteId,
        DefendingUserId = other.Captain.Id,
        DefendingUserXml = Portray(other.Captain),
        DefendingShipId = other.Ship.ShipId,
        DefendingShipName = other.Ship.ShipName,
        DefendingAllianceName = other.Captain.AllianceName,
        DefendingAllianceSpriteId = other.Captain.AllianceSpriteId,
        StationShipDesignId = other.StationShipDesignId,
        StationRoomDesignIds = other.StationRoomDesignIds,
    };

    /// <summary>
    /// The captain as a battle tells of them. What is as with a new one goes without saying: it would be most of a log, which each start of
    /// the game reads.
    /// </summary>
    public static string Portray(OvUser captain)
    {
        XElement portrait = XElement.Parse(captain.Serialize());
        foreach (XAttribute blank in nobody.Attributes())
            if (portrait.Attribute(blank.Name) is { } own && own.Value == blank.Value) own.Remove();
        return portrait.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>No draw of the simulation gets out of hand with these.</summary>
    public static int DrawSeed(Func<int, int> draw) => draw(HighestSeed) + 1;

    public static Recording RecordingOf(World world, OvBattle battle, Fighter own, Fighter other) => new()
    {
        RecordingId = battle.BattleId,
        RulebookId = Rulebook.Of(world).RulebookId,
        AttackingShipXml = own.Ship.Serialize(),
        DefendingShipXml = other.Ship.Serialize(),
    };

    /// <summary>Whoever begins another fight has left the last one, and the hull as it was.</summary>
    public static void LeaveOthers(Player player, double hp)
    {
        Expeditions.EndTold(player);
        foreach (OvBattle open in player.All<OvBattle>().Where(battle => !battle.HasEnded()))
        {
            if (open.OutcomeType == OutcomeType.Playing && !open.IsExpedition)
                Booking.End(player, open, new(OutcomeType.DefenderWon, 1, hp, 0));
            // Whoever has paid for a look at a mission's enemies has turned round, and comes back to them.
            else if (player.Find<Recording>(open.BattleId) is { IsAttempt: true, IsScanned: true })
                player.Change<OvBattle>(open.BattleId, static look => look.OutcomeType = OutcomeType.AttackerRetreated);
            else if (!Expeditions.IsOpen(open)) Withdraw(player, open);
        }
    }

    /// <summary>
    /// However many missions somebody flies, their attacks on captains stay in the log, and the day's wins are counted from them. What the
    /// other captain's log still tells of stays, too: they may have yet to hear of it.
    /// </summary>
    public static void ForgetOld(Player player)
    {
        IEnumerable<OvBattle> outdated = player.All<OvBattle>()
            .GroupBy(static battle => (battle.IsAgainstCaptain, battle.IsExpedition, battle.BattleType >= BattleType.NewLeague))
            .SelectMany(static kind => kind.SkipLast(BattleLog.Kept));
        foreach (OvBattle old in outdated)
            if (old.BattleEndDate.Date != player.Now.Date && !old.IsToldByDay(player.Now, player.World.Setting)
                && player.World.Find<Defence>(old.BattleId) == null)
                Withdraw(player, old);
    }

    /// <summary>
    /// The account ends. Whom the player has attacked still finds it in their log, but has nobody to avenge it on. What only the player's
    /// own log has told of, such as the raids of neighbors, goes with it.
    /// </summary>
    public static void LeaveToOthers(Player player)
    {
        World world = player.World;
        foreach (Defence told in player.All<Defence>()) Raids.Forget(world, told.DefenceId);
        foreach (OvBattle battle in player.All<OvBattle>())
        {
            if (world.Find<Defence>(battle.BattleId) is not { } told) continue;
            if (battle.BattleType == BattleType.PVP) battle.BattleType = BattleType.PVPLocked;
            Player nobody = world.Player(0);
            world.Give(battle, nobody);
            if (player.Find<Recording>(battle.BattleId) is { } recording) world.Give(recording, nobody);
            world.Show(battle, world.OwnerOf(told));
        }
    }

    /// <summary>
    /// An opponent waits only so long, and fights nobody once another captain has beaten them, nor does a starbase. Those of missions,
    /// friends and ships on the map wait as long as the player looks at them.
    /// </summary>
    public static bool HasLeft(Player player, OvBattle offer) => offer.BattleType switch
    {
        BattleType.Mission or BattleType.Friendly or BattleType.PVE => false,
        BattleType.PVP when !offer.IsLive && Matchmaking.RestOf(player.World, offer.DefendingUserId) > TimeSpan.Zero => true,
        BattleType.Raid when offer.DefendingOvUser is { } starbase
            && KeptFleets.ImmunityOf(player.World, starbase.AllianceId) > player.Now => true,
        _ => player.Now - offer.BattleDate > offered,
    };

    /// <summary>From now on the battle counts. When somebody accepts it again, it is the same one.</summary>
    public static OvBattle Accept(Player player, OvBattle battle)
    {
        if (battle.OutcomeType == OutcomeType.Playing) return battle;
        if (battle.HasEnded() || HasLeft(player, battle))
            throw new Refusal(OpponentLeft, ErrorCode.Warning);
        battle.OutcomeType = OutcomeType.Playing;
        // The games of a live challenge have it since it was offered, and fight by the clock of that moment.
        if (!battle.IsAIBattle) battle.BattleDate = player.Now;
        player.Save(battle);
        ForgetOld(player);
        return battle;
    }

    /// <summary>The battle is gone, and nobody has lost anything.</summary>
    public static void Withdraw(Player player, OvBattle battle)
    {
        if (player.Find<Recording>(battle.BattleId) is { } recording) player.Delete(recording);
        player.Delete(battle);
    }

    /// <summary>The battle with all that it takes to fight it.</summary>
    public static OvBattle Whole(World world, OvBattle battle)
    {
        Recording recording = world.Get<Recording>(battle.BattleId);
        OvBattle whole = battle.Copy();
        whole.AttackingShipXml = recording.AttackingShipXml;
        whole.DefendingShipXml = recording.DefendingShipXml;
        whole.Commands = recording.Commands;
        whole.IsScanned = recording.IsScanned;
        return whole;
    }

    private static int DayOf(Player player) => (int)(player.Now - Turn.Origin).TotalDays;

    /// <summary>
    /// Most battles have calm weather. One number decides about that and about the sky: of two small ones, the second would follow from the
    /// first.
    /// </summary>
    private static int DrawWeather(World world, int number) =>
        DrawBackground(world, isCalm: number % (CalmForEachStorm + 1) > 0, number / (CalmForEachStorm + 1));

    private static int DrawBackground(World world, bool isCalm, int number)
    {
        OvBackground[] all = [.. world.Tables.All<OvBackground>().Where(background =>
            background.BackgroundType is BackgroundType.Battle or BackgroundType.Both
            && background.HazardType == HazardType.None == isCalm)];
        return all[number % all.Length].BackgroundDesignId;
    }
}
