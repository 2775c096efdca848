using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;

namespace Orvane.LocalServer;

/// <summary>The commands that a player has given in a battle, as a list element in a text.</summary>
internal static class Commands
{
    /// <summary>Refuses those that can't be read, and those for the other ship's rooms and crew: nobody else commands them.</summary>
    public static void Check(OvBattle battle, string commands)
    {
        List<OvCommand> given = Read(commands);
        if (given.Count == 0 || battle.DefendingOvShip is not { } ship) return;
        HashSet<int> others = [.. ship.Rooms.Select(room => room.RoomId), .. ship.Characters.Select(member => member.CharacterId)];
        if (given.Exists(command => others.Contains(command.RoomId) || others.Contains(command.CharacterId)))
            throw new Refusal("You can't command the other ship.");
    }

    public static List<OvCommand> Read(string commands)
    {
        try
        {
            return BattleCommands.Read(commands);
        }
        catch (WireException)
        {
            throw new Refusal("The commands of this battle were damaged on their way. Please start the game anew.");
        }
    }
}
