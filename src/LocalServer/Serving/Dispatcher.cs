using System.Collections.Concurrent;
using System.Reflection;
using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>
/// Finds the answer to a request, turns the token into the player and keeps what the answer changed before anybody hears of
/// it. One answer at a time sees the world, so none has to think of the others.
/// </summary>
internal sealed class Dispatcher(ServerOptions options, Store store) : IDisposable
{
    private readonly Lazy<Dictionary<string, (ServesAttribute Mark, MethodInfo Method)>> methods = new(() => FindAll(options.Answers));
    private readonly ConcurrentDictionary<string, Answer?> answers = new();
    private readonly DesignTables tables = new(Path.Combine(options.Content, "designs"));
    private readonly SemaphoreSlim turn = new(1, 1);

    /// <summary>The whole reply as text. Whatever goes wrong is told in it.</summary>
    public async Task<string> Handle(Request request, TimeProvider clock)
    {
        string root = Answer.RootOf(request.Path);
        try
        {
            if (answers.GetOrAdd(request.Path, Make) is not { } answer)
            {
                options.OnWarning($"Nothing answers {request.Path}.");
                throw new Refusal("This can't be done here.");
            }
            root = answer.Root;
            answer.Verify(request, options.Checksums);
            return await Do(clock, world => answer.Give(request, world).Write(root, world.Saved));
        }
        catch (Refusal refusal)
        {
            return Reply.Refuse(refusal).Write(root);
        }
        catch (Exception error)
        {
            // Only the path: the values may be secrets.
            options.OnError($"{request.Path}: {error}");
            return Reply.Refuse(new(error is ServerException ? error.Message : "An error has occurred.")).Write(root);
        }
    }

    /// <summary>Runs code that reads and changes the world: all of it is on the disk when this returns, or none when it throws.</summary>
    public async Task<T> Do<T>(TimeProvider clock, Func<World, T> action)
    {
        await turn.WaitAsync();
        try
        {
            World world = new(store, tables, options, clock.GetUtcNow().UtcDateTime);
            Lookups.Current = world;
            T result = action(world);
            store.Commit();
            return result;
        }
        catch (SqliteException error)
        {
            throw store.Explain(error);
        }
        finally
        {
            store.Rollback();
            turn.Release();
        }
    }

    public void Dispose() => turn.Dispose();

    private Answer? Make(string path) => methods.Value.TryGetValue(path, out var found) ? new Answer(found.Mark, found.Method) : null;

    private static Dictionary<string, (ServesAttribute, MethodInfo)> FindAll(IEnumerable<Assembly> assemblies)
    {
        Dictionary<string, (ServesAttribute, MethodInfo)> found = [];
        foreach (Type type in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => type is { IsAbstract: true, IsSealed: true }))
            foreach (MethodInfo method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                foreach (ServesAttribute mark in method.GetCustomAttributes<ServesAttribute>()) found.Add(mark.Path, (mark, method));
        return found;
    }
}
