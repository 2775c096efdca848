using Mono.Cecil;
using Orvane.Game.Net.Account;
using Orvane.Game.Places;
using Orvane.Game.Startup;

namespace Orvane.Game.Tests.Places;

public sealed class SwitchesTests
{
    private static readonly string[] switches =
    [
        $"{nameof(UserManager)}.{nameof(UserManager.stationLogin)}", $"{nameof(UserManager)}.{nameof(UserManager.leagueLogin)}",
        $"{nameof(Configuration)}.{nameof(Configuration.isChinaBuild)}", $"{nameof(Deployment)}.{nameof(Deployment.IsRegional)}",
        $"{nameof(Lookups)}.{nameof(Lookups.IsAtStarbase)}", $"{nameof(Lookups)}.{nameof(Lookups.IsRegional)}",
    ];

    /// <summary>Where one signs in and out, and what answers for the places and editions.</summary>
    private static readonly string[] readers =
    [
        nameof(UserManager), nameof(Configuration), nameof(Deployment), nameof(Place), nameof(Edition),
        nameof(GameLookups), "BattleLookups",
    ];

    /// <summary>Screens that looked by themselves kept forgetting the starbase or the league.</summary>
    [Fact]
    public void Screens_ask_the_place_and_the_edition_instead_of_looking_where_the_player_is()
    {
        using AssemblyDefinition game = AssemblyDefinition.ReadAssembly(typeof(Place).Assembly.Location);
        IEnumerable<string> breaches = from type in game.MainModule.GetTypes()
            let owner = OutermostOf(type).Name
            where !readers.Contains(owner)
            from method in type.Methods
            where method.HasBody
            from instruction in method.Body.Instructions
            where instruction.Operand is MethodReference read && read.Name.StartsWith("get_", StringComparison.Ordinal)
                && switches.Contains($"{read.DeclaringType.Name}.{read.Name[4..]}")
            select $"{owner} reads {((MethodReference)instruction.Operand).Name[4..]}";
        string found = string.Join('\n', breaches.Distinct().Order(StringComparer.Ordinal));
        Assert.True(found == "", $"Ask {nameof(My)}.{nameof(My.Place)} or {nameof(Edition)}.{nameof(Edition.Current)} what is "
            + $"different there. What they don't know yet becomes a member of theirs, with an answer for each of them:\n{found}");
    }

    private static TypeDefinition OutermostOf(TypeDefinition type) => type.DeclaringType == null ? type : OutermostOf(type.DeclaringType);
}
