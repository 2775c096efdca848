using System.Xml;
using System.Xml.Linq;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>The commands of a battle as one text: how they are stored, and how they travel.</summary>
public static class BattleCommands
{
    /// <summary>The frame in which the tutorial takes all power, before anybody can decide something.</summary>
    public const int TutorialFrame = 2;

    /// <summary>
    /// The exam of a captain who leaves before their first command is held again: they were still being told how to give one.
    /// </summary>
    public static bool IsHeldAgain(OvBattle fight, IEnumerable<OvCommand> commands) =>
        fight.MissionDesignId == MissionOffers.BootCamp && !commands.Any(static command => command.Frame > TutorialFrame);

    /// <summary>The tutorial takes the power of a room, which the player learns to give.</summary>
    public static bool IsLesson(OvCommand command) =>
        command is { Frame: TutorialFrame, CommandType: BattleCommandType.SetPower, Parameter: 0 };

    /// <summary>The text of a battle that nobody had to command.</summary>
    public static string None { get; } = Write([]);

    public static string Write(IEnumerable<string> commands) =>
        $"<UserCommands><Commands>{string.Concat(commands)}</Commands></UserCommands>";

    /// <summary>
    /// Reads the commands in the order in which they were given. A text that can't be
    /// read is refused whole: with half of its commands the battle would be another one.
    /// </summary>
    public static List<OvCommand> Read(string? text) => Read<OvCommand>(text);

    /// <summary>The ids of the crew who were chosen for a fight on foot.</summary>
    public static int[] ChosenIn(IEnumerable<OvCommand> commands) =>
        [.. commands.Where(static command => command.CommandType == BattleCommandType.SelectCharacter)
            .Select(static command => command.CharacterId).Distinct()];

    /// <summary>Among the commands of a fight on foot stand its turns, too.</summary>
    public static List<T> Read<T>(string? text) where T : OvObject, new()
    {
        if (string.IsNullOrEmpty(text)) return [];
        try
        {
            return [.. XElement.Parse(text).DescendantsAndSelf(OvObject.ElementOf<T>())
                .Select(static element => OvObject.Deserialize<T>(element.ToString())).OfType<T>()];
        }
        catch (XmlException error)
        {
            throw new WireException("The commands of a battle can't be read.", error);
        }
    }
}
