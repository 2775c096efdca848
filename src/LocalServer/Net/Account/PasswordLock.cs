using System.Security.Cryptography;
using System.Text;

namespace Orvane.LocalServer;

/// <summary>
/// What a password opens. To make one and to try one is slow, so that nobody can try many: work for <see cref="World.Later"/>.
/// </summary>
public abstract class PasswordLock : OvObject
{
    private const int Size = 32, FreeTries = 5;

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(30);

    [Wire] public string Salt { get; set; } = "";
    [Wire] public string Hash { get; set; } = "";

    /// <summary>Since the last right password.</summary>
    [Wire] public int WrongTries { get; set; }

    [Wire] public DateTime LastTryDate { get; set; }

    /// <param name="rounds">See <see cref="ServerOptions.PasswordRounds"/>.</param>
    public static (string Salt, string Hash) Digest(string password, int rounds)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(Size);
        return (Convert.ToBase64String(salt), Convert.ToBase64String(Digest(password.Trim(), salt, rounds)));
    }

    /// <summary>After some wrong tries the next ones have to wait. The last one may lie ahead, from a clock that was wrong.</summary>
    public bool MustWait(DateTime now) => WrongTries >= FreeTries && (now - LastTryDate).Duration() < pause;

    /// <summary>A try is wrong until it has proved right; otherwise many could be made at once.</summary>
    public void CountTry(DateTime now)
    {
        WrongTries++;
        LastTryDate = now;
    }

    /// <summary>Blanks at either end don't count. Older passwords were kept with them, mostly with one that was pasted along.</summary>
    public bool Accepts(string password, int rounds)
    {
        byte[] salt = Convert.FromBase64String(Salt), hash = Convert.FromBase64String(Hash);
        return new[] { password.Trim(), password, $"{password.Trim()} " }.Distinct()
            .Any(known => CryptographicOperations.FixedTimeEquals(Digest(known, salt, rounds), hash));
    }

    private static byte[] Digest(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, rounds, HashAlgorithmName.SHA512, Size);
}
