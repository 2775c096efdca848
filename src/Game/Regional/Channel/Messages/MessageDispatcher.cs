using System.Collections.Concurrent;
using System.Text.Json;
using Orvane.Game.Regional.Channel.Notices;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>
/// Brings what arrives on one connection to whoever waits for it: an answer to its question, a notice to its place in the game.
/// It is told beside the game.
/// </summary>
internal sealed class MessageDispatcher(GameRun run)
{
    private readonly ConcurrentDictionary<long, TaskCompletionSource<string?>> TaskDic = [];
    private volatile bool isClosed;

    /// <summary>Ends with the answer's text, or with none when the connection does.</summary>
    public Task<string?> AddTask(long id)
    {
        TaskCompletionSource<string?> question = TaskDic.GetOrAdd(id, static _ => new());
        if (isClosed) question.TrySetResult(null);
        return question.Task;
    }

    public void RemoveTask(long id) => TaskDic.TryRemove(id, out _);

    public void Close()
    {
        isClosed = true;
        foreach (TaskCompletionSource<string?> question in TaskDic.Values) question.TrySetResult(null);
    }

    /// <summary>A message that nobody waits for is nobody's.</summary>
    public void Dispatch(string text)
    {
        if (Read<BaseMessage>(text) is not { } message) return;
        if (message.AckId > 0 && TaskDic.TryGetValue(message.AckId, out TaskCompletionSource<string?>? question))
            question.TrySetResult(text);
        else if (message.TypeName == nameof(S2C_DataChange_Ntc)) OvsDebug.Log(Read<S2C_DataChange_Ntc>(text)?.changeData);
        else if (message.TypeName == nameof(S2C_BroadcastNotice_Ntc) && Read<S2C_BroadcastNotice_Ntc>(text) is { } notice)
            run.MainThread.Post(() => ChinaBroadcastManager.Instance.AddMessage(notice));
    }

    /// <summary>What can't be read costs nothing but itself.</summary>
    public static T? Read<T>(string text) where T : BaseMessage
    {
        try
        {
            return Jsonable.FromJson<T>(text);
        }
        catch (JsonException fault)
        {
            OvsDebug.LogWarning($"A {typeof(T).Name} can't be read. {fault.Message}");
            return null;
        }
    }
}
