using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Model.Shared.Enums;

namespace Orvane.Desktop;

/// <summary>What the player typed behind the command.</summary>
internal sealed record Options
{
    public const string Usage = """
        Start the game with [--server ADDRESS] [--regional] [--channel NAME] [ovs://PLACE]
          --server ADDRESS   joins somebody on this computer, with a captain of your own; their terminal or log.txt names the address
          --regional         plays the regional edition
          --channel NAME     as it comes to its players from there: ChinaGame_PC signs them in by phone, TapTap also by the store
          ovs://news         opens the news as soon as the player is at home; so do iap, subscription and seasonpass
          --until SCENE      ends once that scene stands
          --picture FILE     keeps the last picture
        """;

    /// <summary>Null when the game brings its own.</summary>
    public Uri? Server { get; private init; }

    /// <summary>The region's channels have no other edition.</summary>
    public bool IsRegional { get => field || Channel >= PlatformType.ChinaGame; private init; }

    /// <summary>Null for the usual one.</summary>
    public PlatformType? Channel { get; private init; }

    /// <summary>A link to the place in the game where the player wants to begin.</summary>
    public string? Link { get; private init; }

    public string? Until { get; private init; }
    public string? Picture { get; private init; }

    public static Options Read(ReadOnlySpan<string> arguments)
    {
        Options options = new();
        while (!arguments.IsEmpty)
        {
            (options, int used) = arguments switch
            {
                ["--regional", ..] => (options with { IsRegional = true }, 1),
                ["--channel", var channel, ..] => (options with { Channel = ReadChannel(channel) }, 2),
                ["--server", var address, ..] => (options with { Server = ReadAddress(address) }, 2),
                ["--until", var scene, ..] => (options with { Until = ReadScene(scene) }, 2),
                ["--picture", var file, ..] => (options with { Picture = file }, 2),
                [var link, ..] when IsLink(link) => (options with { Link = link }, 1),
                [var other, ..] => throw new LaunchException($"'{other}' is not understood here.\n{Usage}"),
                [] => throw new InvalidOperationException(),
            };
            arguments = arguments[used..];
        }
        return options;
    }

    public static bool IsLink(string word) => word.StartsWith("ovs://", StringComparison.Ordinal);

    private static string ReadScene(string name) => Enum.GetNames<GameSceneName>().Contains(name) ? name
        : throw new LaunchException($"'{name}' is no scene; there are {string.Join(", ", Enum.GetNames<GameSceneName>()[1..])}.");

    private static PlatformType ReadChannel(string name) =>
        Enum.TryParse(name, true, out PlatformType channel) && Enum.IsDefined(channel) ? channel
        : throw new LaunchException($"'{name}' is no channel; there are {string.Join(", ", Enum.GetNames<PlatformType>())}.");

    private static Uri ReadAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https" ? address
            : throw new LaunchException($"'{text}' is no server's address; one looks like http://example.org:8080.");
}
