using System.Security.Cryptography;

namespace Orvane.LocalServer;

/// <summary>
/// A number that somebody gets by mail or on their phone, and types to
/// confirm something. Each player and each phone has one at a time.
/// </summary>
public sealed class OneTimeCode : OvObject
{
    private const int Digits = 5, MostTries = 5;

    private static readonly TimeSpan validity = TimeSpan.FromMinutes(15);

    /// <summary>The player's; that of a phone is made from its number, see <see cref="World.IdOf"/>.</summary>
    [Wire] public long OneTimeCodeId { get; set; }

    /// <summary>Made from the number and what it is for.</summary>
    [Wire] public long Digest { get; set; }

    /// <summary>Whoever asked has read the letter with the answer.</summary>
    [Wire] public bool IsRead { get; set; }

    [Wire] public int Tries { get; set; }
    [Wire] public DateTime EndDate { get; set; }

    /// <summary>
    /// Writes a new one to the player, if they have an address. The last one is worth nothing any more. A page of the server can take
    /// it as well.
    /// </summary>
    /// <param name="letter">What the code is for is what the letter says.</param>
    /// <param name="page">What the letter says of it, and where it is.</param>
    public static string Send(Player player, string email, string letter, (string Invitation, string Path)? page = null)
    {
        (OneTimeCode kept, string code) = Make(player.World, player.Id, letter);
        player.Save(kept);
        if (email.Length == 0) return code;
        string text = player.Say(letter, code, $"{validity.TotalMinutes}");
        if (page is { } way)
            text += $" {player.Say(way.Invitation, $"{ServerOptions.OwnAddress}{way.Path}?userId={player.Id}&code={code}")}";
        player.World.Options.OnMail(email, text);
        return code;
    }

    /// <summary>Whoever has the phone may be no player yet. Gives what they read there.</summary>
    public static string Send(World world, string phone, string letter, bool isRead)
    {
        (OneTimeCode kept, string code) = Make(world, World.IdOf(phone), letter);
        kept.IsRead = isRead;
        world.Save(kept);
        string text = world.Say(letter, code, $"{validity.TotalMinutes}");
        world.Options.OnMail(phone, text);
        return text;
    }

    /// <param name="isKept">It isn't used up yet: something else comes first.</param>
    public static bool Use(Player player, string letter, string code, bool isKept = false) =>
        Use(player.World, player.Id, letter, code, isKept, MostTries);

    /// <summary>
    /// Anybody can have new codes sent to an account's phone without end, so wrong ones count as wrong passwords. They don't use up the
    /// right one, which its owner may be about to type. What isn't whole is none yet.
    /// </summary>
    /// <param name="isKept">It isn't used up yet: something else comes first.</param>
    public static bool Use(World world, string phone, string letter, string code, bool isKept = false)
    {
        long id = World.IdOf(phone);
        if (code.Trim().Length != Digits || ChannelAccount.Of(world, phone) is not { } account)
            return Use(world, id, letter, code, isKept, MostTries);
        if (account.MustWait(world.CurrentTime)) throw new Refusal("Too many wrong tries. Please wait a little.");
        account.CountTry(world.CurrentTime);
        bool isRight = Use(world, id, letter, code, isKept, int.MaxValue);
        if (isRight) account.WrongTries = 0;
        world.Save(account);
        return isRight;
    }

    /// <summary>Each code can be used once, and only so many wrong ones are listened to. What isn't whole is none yet.</summary>
    private static bool Use(World world, long id, string letter, string code, bool isKept, int mostTries)
    {
        if (code.Trim().Length != Digits || world.Find<OneTimeCode>(id) is not { } known) return false;
        bool isRight = known.Digest == World.IdOf(letter + code.Trim()) && world.CurrentTime < known.EndDate;
        if (isRight && isKept) return true;
        known.Tries++;
        if (isRight || known.Tries >= mostTries) world.Delete(known);
        else world.Save(known);
        return isRight;
    }

    /// <summary>The panel that asks for it has a box for each digit.</summary>
    private static (OneTimeCode Kept, string Code) Make(World world, long id, string letter)
    {
        string code = RandomNumberGenerator.GetString("0123456789", Digits);
        return (new() { OneTimeCodeId = id, Digest = World.IdOf(letter + code), EndDate = world.CurrentTime + validity }, code);
    }
}
