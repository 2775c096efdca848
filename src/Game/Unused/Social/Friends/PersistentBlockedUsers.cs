using System.Text.Json;

namespace Orvane.Game.Social.Friends;

/// <summary>Whom the player doesn't want to hear. It is kept on the device, for each player in a file of their own.</summary>
public sealed class PersistentBlockedUsers
{
    private static readonly PerRun<Known?> known = new();

    private static int OwnerUserId => My.User.Id;
    private static IFiles Data => GameRun.Current.Stage.Platform.Data;
    private static string File => $"{SimpleManager.dataServerPath}/blockedUsers/{OwnerUserId}.gd";

    /// <summary>Another player on this device has another list.</summary>
    private static HashSet<int> Users => (known.Value?.Owner == OwnerUserId ? known.Value : Load()).Users;

    private static Known Load() => known.Value = new(OwnerUserId, Data.Exists(File) ? Read(Data.ReadText(File)) : []);

    private static HashSet<int> Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<HashSet<int>>(text) ?? [];
        }
        catch (JsonException error)
        {
            GameRun.Current.Log.Warning($"The list of blocked users can't be read: {error.Message}");
            return [];
        }
    }

    private sealed record Known(int Owner, HashSet<int> Users);

    public bool IsUserBlocked(int userId) => Users.Contains(userId);

    public void AddBlockedUser(int userId)
    {
        if (Users.Add(userId)) SaveToDisk();
    }

    public void RemoveBlockedUser(int userId)
    {
        if (Users.Remove(userId)) SaveToDisk();
    }

    /// <summary>Lets the next question read the file again.</summary>
    public void InvalidateData() => known.Value = null;

    /// <summary>Keeps the list of a player who is signed in. Nobody else has one.</summary>
    public void SaveToDisk()
    {
        if (OwnerUserId != 0) Data.Write(File, JsonSerializer.SerializeToUtf8Bytes(Users));
    }
}
