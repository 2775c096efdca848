using System.Reflection;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Gallery;
using Orvane.Game.Home.Crew.Merging;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Regional.League.Layouts;
using Orvane.Game.Regional.League.Supplies;

namespace Orvane.Desktop.Tools;

/// <summary>The game's panels, by their templates.</summary>
internal static class PanelNames
{
    private static readonly Type[] every = [.. typeof(Panels).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(MenuPanel)) && !type.IsAbstract && type.Namespace != typeof(KitGallery).Namespace)];

    public static readonly string[] All = [.. every.Select(Of).Order(StringComparer.Ordinal)];

    private static readonly Type[] free = [.. every
        .Where(static type => !type.GetInterfaces()
            .Any(static face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IAbout<>)))];

    /// <summary>The templates of all that open without being told what they are about.</summary>
    public static readonly string[] Free = [.. free.Select(Of).Order(StringComparer.Ordinal)];

    private static readonly string[] ownPlaces = ["Home.", "Ai", "Store.Shop", "Social.Fleet"];

    /// <summary>What a room or somebody of the crew can do: the way there is longer than a few clicks by chance.</summary>
    public static readonly string[] AboutOwn = [.. every.Except(free)
        .Where(static type => ownPlaces.Any(place => type.Namespace!.StartsWith($"Orvane.Game.{place}", StringComparison.Ordinal))
            // As samples, these are about what the player doesn't have.
            && type != typeof(CrewMergeTransition) && type != typeof(TrainingResultsMenuPanel)
            && !type.IsAssignableTo(typeof(EjectionMenuPanel)))
        .Select(Of)];

    /// <summary>They change the ship that the player has in the league. At home that would be the wrong one.</summary>
    public static readonly string[] OfLeagueShip = [.. free.Where(static type =>
        type.Namespace == typeof(ChinaLeagueShipListPanel).Namespace || type.Namespace == typeof(ChinaLeagueDailyDeliveryPanel).Namespace)
        .Select(Of)];

    public static string Of(Type panel) => panel.GetCustomAttribute<TemplateAttribute>()?.Name ?? panel.Name;
}
