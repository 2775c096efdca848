using System.Globalization;
using System.Xml.Linq;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>
/// A battle in a file, with the course that it took: two ships as the tables write them, a seed, commands, and after every few
/// frames the hash of the state. It takes another course as soon as a rule or a table row changes that it needs. When that is
/// meant, renew it: <c>tools/fight --renew</c>.
/// </summary>
public sealed class StoredBattle
{
    private const int FramesApart = 200;

    private readonly string file;
    private readonly XElement battle;

    public StoredBattle(string file)
    {
        this.file = file;
        battle = XElement.Load(file, LoadOptions.PreserveWhitespace);
    }

    public string Name => Path.GetFileNameWithoutExtension(file);

    /// <summary>A server keeps its battles in another form.</summary>
    public bool HasShips => battle.Element("Ship") != null;

    /// <summary>The hashes as the file has them, one a line.</summary>
    public string[] Course =>
        [.. ((string?)battle.Element("Course") ?? "").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];

    public static IEnumerable<StoredBattle> In(string folder) =>
        Directory.GetFiles(folder, "*.xml").Order(StringComparer.Ordinal).Select(static file => new StoredBattle(file));

    /// <summary>The battle with fresh ships, since a battle changes its records.</summary>
    public OvBattle Record(Fights fights)
    {
        ReadyShip[] ships = [.. battle.Elements("Ship").Select(static ship => OvObject.Deserialize<ReadyShip>(ship.ToString())!)];
        OvBattle record = fights.Between(ships[0], ships[1], (int)battle.Attribute("Seed")!);
        record.Commands = battle.Element("Commands")?.ToString() ?? "";
        record.isReplay = true;
        return record;
    }

    /// <summary>Fights it again, with whatever lets its time pass, and tells the course in the form of the file.</summary>
    public static string[] Follow(BattleFrameController fight, Action<BattleFrameController>? step = null)
    {
        List<string> course = [];
        while (fight.battleRunning)
        {
            if (step == null) fight.UpdateNextFrame();
            else step(fight);
            if (fight.battleRunning && (fight.currentFrame - 1) % FramesApart == 0) course.Add($"{fight.currentFrame - 1} {fight.State}");
        }
        course.Add(string.Create(CultureInfo.InvariantCulture,
            $"{fight.EndFrame} {fight.State} {fight.Outcome} "
                + $"{fight.attackingShipEntity!.HullPoints:0.##} {fight.defendingShipEntity!.HullPoints:0.##}"));
        return [.. course];
    }

    /// <summary>Writes the course that it takes now. True when it is another one.</summary>
    public bool Renew(Fights fights)
    {
        string[] course = Follow(fights.Begin(Record(fights)));
        if (course.SequenceEqual(Course)) return false;
        battle.Element("Course")!.Value = $"\n{string.Concat(course.Select(static line => $"    {line}\n"))}  ";
        File.WriteAllText(file, $"{battle}\n");
        return true;
    }
}
