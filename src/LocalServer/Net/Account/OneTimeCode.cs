using System.Globalization;
using System.Security.Cryptography;

namespace Orvane.LocalServer;

/// <summary>A number that a player gets by mail and types to confirm something. Each player has one at a time.</summary>
public sealed class OneTimeCode : OvObject
{
    private const int MostTries = 5;

    private static readonly TimeSpan validity = TimeSpan.FromMinutes(15);

    /// <summary>The player's.</summary>
    [Wire] public int OneTimeCodeId { get; set; }

    /// <summary>Made from the number and what it is for.</summary>
    [Wire] public long Digest { get; set; }

    [Wire] public int Tries { get; set; }
    [Wire] public DateTime EndDate { get; set; }

    /// <summary>Writes a new one to the player. The last one is worth nothing any more. A page of the server can take it as well.</summary>
    public static string Send(Player player, string email, string purpose, string? page = null)
    {
        string code = RandomNumberGenerator.GetInt32(1_000_000).ToString("000000", CultureInfo.InvariantCulture);
        player.Save(new OneTimeCode { OneTimeCodeId = player.Id, Digest = World.IdOf(purpose + code), EndDate = player.Now + validity });
        string way = page == null ? "" : $" To {purpose} at once, open {ServerOptions.OwnAddress}{page}?userId={player.Id}&code={code}";
        player.World.Options.OnMail(email, $"Your code to {purpose} is {code}. It is good for {validity.TotalMinutes} minutes.{way}");
        return code;
    }

    /// <summary>Each can be used once, and only a few wrong ones are listened to.</summary>
    public static bool Use(Player player, string purpose, string code)
    {
        if (player.Find<OneTimeCode>(player.Id) is not { } known) return false;
        bool isRight = known.Digest == World.IdOf(purpose + code.Trim()) && player.Now < known.EndDate;
        known.Tries++;
        if (isRight || known.Tries >= MostTries) player.Delete(known);
        else player.Save(known);
        return isRight;
    }
}
