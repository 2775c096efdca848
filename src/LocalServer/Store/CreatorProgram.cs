using System.Net;
using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.LocalServer;

/// <summary>
/// Knows the codes of those who make something for the game. It speaks as a program outside would, which other deployments have.
/// </summary>
internal static class CreatorProgram
{
    /// <summary>Each member has a page below it, under any of their codes.</summary>
    public const string Members = "/v1/manage/members/";

    /// <summary>What the page says, to those who have the program's key.</summary>
    public static (HttpStatusCode Status, string Text) Show(World world, string code, string key)
    {
        if (key != world.Options.CreatorProgramKey) return (HttpStatusCode.Unauthorized, "{}");
        if (!Knows(world, code)) return (HttpStatusCode.NotFound, "{}");
        return (HttpStatusCode.OK,
            JsonSerializer.Serialize(new { Name = code, Codes = new[] { new { Code = code, IsPrimary = true } } }, GameJson.Options));
    }

    public static bool Knows(World world, string code) =>
        OwnSetting.Of(world).CreatorCodes.Split(',').Contains(code.Trim(), StringComparer.OrdinalIgnoreCase);
}
