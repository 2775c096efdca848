using System.Text.Json;

namespace Orvane.Game.Engine.Menus.Input;

/// <summary>The keys of an action: two combinations, each of which is enough. An empty one is not in use.</summary>
public sealed record OvsKeyInput(string Action, Key[] Primary, Key[] Secondary)
{
    /// <summary>Null for a text that was damaged. Keys that nobody knows are left out.</summary>
    public static OvsKeyInput? Read(string action, string text)
    {
        try
        {
            return JsonSerializer.Deserialize<Stored>(text) is { Primary: { } primary, Secondary: { } secondary }
                ? new(action, KeysOf(primary), KeysOf(secondary)) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public string Write() => JsonSerializer.Serialize(new Stored(Action, CodesOf(Primary), CodesOf(Secondary)));

    private static Key[] KeysOf(int[] codes) => [.. codes.Select(KeyCodes.KeyOf).OfType<Key>()];
    private static int[] CodesOf(Key[] keys) => [.. keys.Select(KeyCodes.CodeOf)];

    private sealed record Stored(string Action, int[] Primary, int[] Secondary);
}

/// <summary>An action at each end, such as nearer and farther.</summary>
public sealed record OvsKeyInputAxis(string Axis, string Negative, string Positive);
