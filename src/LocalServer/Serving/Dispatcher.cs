using System.Collections.Concurrent;
using System.Reflection;
using Microsoft.Data.Sqlite;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Finds the answer to a request, turns the token into the player and keeps what the answer changed before anybody hears of
/// it. One answer at a time sees the world, so none has to think of the others.
/// </summary>
internal sealed class Dispatcher(ServerOptions options, Store store) : IAsyncDisposable
{
    private const string Files = "/assets/";

    private static readonly ConcurrentDictionary<Assembly, Dictionary<string, Lazy<Answer>>> known = new();

    private readonly Task<Dictionary<string, Lazy<Answer>>> answers = Task.Run(() => FindAll(options.Answers));
    private DesignTables tables = options.Tables ?? new(Path.Combine(options.Content, "designs"));
    private readonly ConcurrentDictionary<(string Number, string? Token), Lazy<Task<string>>> underWay = new();
    private readonly SemaphoreSlim turn = new(1, 1);
    private readonly CancellationTokenSource end = new();
    private SharedCommit commit = new();
    private int waiting;

    public Hub Hub { get; } = new();

    /// <summary>Gives the whole reply as text. Whatever goes wrong is told in it.</summary>
    public async Task<string> Handle(Request request, TimeProvider clock)
    {
        Answer? answer = (await answers).GetValueOrDefault(request.Path)?.Value;
        try
        {
            options.OnRequest(request.Path);
            if (answer != null) return await Give(answer, request, clock);
            options.OnWarning($"Nothing answers {request.Path}.");
            throw new Refusal(World.NotHere);
        }
        catch (Refusal refusal)
        {
            Refusal told = refusal.In(request.Language, tables);
            return answer?.Refuse(told) ?? Reply.Refuse(told, Answer.RootOf(request.Path));
        }
    }

    /// <summary>The path of a file that clients fetch as it is; null where an answer is asked for.</summary>
    public async Task<string?> FindFile(string path) =>
        path.StartsWith(Files, StringComparison.Ordinal) && !(await answers).ContainsKey(path)
            ? tables.FindFile(path[Files.Length..]) ?? "" : null;

    /// <summary>Who has signed in with that token; 0 for nobody.</summary>
    public Task<int> PlayerBehind(string token, TimeProvider clock) =>
        Do(clock, world => world.Find<Session>(World.IdOf(token)) is { } session ? world.OwnerOf(session).Id : 0);

    /// <summary>Runs code that reads and changes the world: all of it is on the disk when this returns, or none when it throws.</summary>
    public async Task<T> Do<T>(TimeProvider clock, Func<World, T> action)
    {
        Interlocked.Increment(ref waiting);
        try
        {
            // Whoever calls may block the thread that they would want to come back to.
            await turn.WaitAsync(end.Token).ConfigureAwait(false);
        }
        finally
        {
            Interlocked.Decrement(ref waiting);
        }
        T result;
        Task kept;
        try
        {
            (result, kept) = Take(clock, action);
        }
        finally
        {
            try
            {
                // Those who wait already can come along.
                if (Volatile.Read(ref waiting) == 0 || commit.IsDue) Commit();
            }
            finally
            {
                turn.Release();
            }
        }
        await kept.ConfigureAwait(false);
        return result;
    }

    /// <summary>Lets the answer end that is being given, and allows no other.</summary>
    public async ValueTask DisposeAsync()
    {
        await end.CancelAsync().ConfigureAwait(false);
        await turn.WaitAsync().ConfigureAwait(false);
        Commit();
    }

    /// <summary>What comes out, and when it is on the disk.</summary>
    private (T Result, Task Kept) Take<T>(TimeProvider clock, Func<World, T> action)
    {
        while (true)
        {
            DateTime now = clock.GetUtcNow().UtcDateTime;
            tables = tables.At(now);
            store.MakeRoom();
            World world = new(store, tables, Hub, options, now);
            Lookups.Current = world;
            try
            {
                T result = action(world);
                world.TellOfChanges();
                if (options.FindsForgottenSaves) world.FindForgottenSaves();
                store.Gallery.Renew(world);
                store.Keep();
                Task kept = commit.Join(world);
                // Even an answer that only reads may have seen what isn't on the disk yet.
                return (result, store.HasNews ? kept : Task.CompletedTask);
            }
            catch (UnreadableException found)
            {
                store.Undo();
                store.SetAside(found);
                store.Keep();
            }
            catch (SqliteException error)
            {
                ServerException reason = store.Explain(error);
                if (!store.Undo()) Lose(reason);
                throw reason;
            }
            finally
            {
                world.Close();
                store.Undo();
            }
        }
    }

    /// <summary>All errors come out as refusals, in words for the player.</summary>
    private async Task<string> Give(Answer answer, Request request, TimeProvider clock)
    {
        try
        {
            answer.Verify(request, options.Checksums);
            if (request.Number.Length == 0) return await Work(answer, request, clock);
            // Whoever asks again while a worker is still at it waits for the same answer.
            (string, string?) asked = (request.Number, request["accessToken"]);
            try
            {
                return await underWay.GetOrAdd(asked, _ => new(() => Work(answer, request, clock))).Value;
            }
            finally
            {
                underWay.TryRemove(asked, out _);
            }
        }
        catch (MisfitException error)
        {
            string text = $"{request.Path}: {error.Message} {error.Detail}".TrimEnd();
            options.OnWarning(text);
            options.OnMisfit(text);
            throw new Refusal(error.Message);
        }
        catch (OperationCanceledException) when (end.IsCancellationRequested)
        {
            throw new Refusal("The server is closing.", ErrorCode.NotKept);
        }
        // Only the path is logged: the values may be secrets.
        catch (ServerException error)
        {
            options.OnError($"{request.Path}: {error.Message}");
            throw new Refusal(error.Reason, [.. error.Values]) { Code = ErrorCode.NotKept };
        }
        catch (Exception error) when (error is not Refusal)
        {
            options.OnError($"{request.Path}: {error}");
            throw new Refusal("An error has occurred.");
        }
    }

    private async Task<string> Work(Answer answer, Request request, TimeProvider clock)
    {
        (string text, SlowWork? awaited) = await Do(clock, world => answer.Give(request, world));
        while (awaited is { } work)
        {
            object? result = await work.Do(end.Token);
            (text, awaited) = await Do(clock, world => answer.GoOn(request, world, work, result));
        }
        return text;
    }

    private void Commit()
    {
        try
        {
            store.Commit();
        }
        catch (SqliteException error)
        {
            Lose(store.Explain(error));
            return;
        }
        SharedCommit done = commit;
        commit = new();
        try
        {
            done.Succeed(Hub);
        }
        catch (Exception error)
        {
            // What was done is on the disk, so nobody is told that it failed.
            options.OnError($"A notice could not be sent: {error}");
        }
    }

    /// <summary>Tells everybody that none of the last answers is on the disk.</summary>
    private void Lose(ServerException reason)
    {
        store.Forget();
        store.Gallery.Clear();
        commit.Fail(reason);
        commit = new();
    }

    /// <summary>All answers by path. They are many, so each is only worked out when it is first asked for.</summary>
    internal static Dictionary<string, Lazy<Answer>> FindAll(IEnumerable<Assembly> assemblies) =>
        assemblies.SelectMany(static assembly => known.GetOrAdd(assembly, FindAll)).ToDictionary();

    private static Dictionary<string, Lazy<Answer>> FindAll(Assembly assembly)
    {
        Dictionary<string, Lazy<Answer>> found = [];
        IEnumerable<MethodInfo> methods = assembly.GetTypes()
            .Where(type => type is { IsAbstract: true, IsSealed: true })
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic));
        foreach (MethodInfo method in methods)
            foreach (ServesAttribute mark in MarksOf(method))
            {
                // A method that is kept keeps all others that were looked at with it.
                nint handle = method.MethodHandle.Value;
                if (!found.TryAdd(mark.Path, new(() => new Answer(mark, MethodOf(handle)))))
                    throw new InvalidOperationException(
                        $"{mark.Path} has two answers, one of them {method.DeclaringType!.Name}.{method.Name}.");
            }
        return found;

        static MethodInfo MethodOf(nint handle) => (MethodInfo)MethodBase.GetMethodFromHandle(RuntimeMethodHandle.FromIntPtr(handle))!;

        static IEnumerable<ServesAttribute> MarksOf(MethodInfo method) =>
            method.GetCustomAttribute<ServesEachAttribute>()?.Marks ?? method.GetCustomAttributes<ServesAttribute>();
    }
}
