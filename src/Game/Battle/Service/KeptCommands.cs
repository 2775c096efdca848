using Orvane.Game.Engine.Core.Library;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// What the player has commanded in their last battle, on the device: the server lacks some of it when the connection was lost, or when
/// the program ended right after a command.
/// </summary>
internal static class KeptCommands
{
    private const string File = "LastBattle.xml";

    private static readonly PerRun<OvBattle?> last = new();

    /// <summary>Writers take turns, and may overtake each other: each writes the newest.</summary>
    private static readonly PerRun<Lock> disk = new(static () => new());

    /// <summary>Returns at once: a frame of the battle can't wait for the disk.</summary>
    public static void Keep(OvBattle battle, string commands)
    {
        last.Value = new() { BattleId = battle.BattleId, RandomSeed = battle.RandomSeed, Commands = commands };
        ThreadHelper.InvokeActionAsync(static () =>
        {
            try
            {
                lock (disk.Value) DataHandler.SaveText(File, last.Value!.Serialize());
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                GameRun.Current.Log.Warning($"The commands of this battle could not be kept. {fault.Message}");
            }
        });
    }

    /// <summary>Gives the battle its commands back, if it is the one that they were given in.</summary>
    public static void Restore(OvBattle battle)
    {
        try
        {
            if ((last.Value ?? OvObject.Deserialize<OvBattle>(DataHandler.LoadText(File))) is { } kept
                && (kept.BattleId, kept.RandomSeed) == (battle.BattleId, battle.RandomSeed)) battle.Commands = kept.Commands;
        }
        catch (Exception fault) when (fault is WireException or IOException or UnauthorizedAccessException)
        {
            GameRun.Current.Log.Warning($"{File} can't be read, so the battle goes on as the server knows it. {fault.Message}");
        }
    }
}
