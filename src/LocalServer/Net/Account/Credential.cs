using System.Security.Cryptography;
using System.Text;

namespace Orvane.LocalServer;

/// <summary>A mail address with its password: a way into its player's account from any device.</summary>
public sealed class Credential : OvObject
{
    private const int Rounds = 210_000, Size = 32, FreeTries = 5;

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(30);

    /// <summary>Made from the address in lower case, see <see cref="World.IdOf"/>: there is one account for each.</summary>
    [Wire] public long CredentialId { get; set; }

    [Wire] public string Salt { get; set; } = "";
    [Wire] public string Hash { get; set; } = "";

    /// <summary>Since the last right password.</summary>
    [Wire] public int WrongTries { get; set; }

    [Wire] public DateTime LastTryDate { get; set; }

    public static long IdOf(string email) => World.IdOf(email.Trim().ToLowerInvariant());

    /// <summary>Slow, so that nobody can try many passwords: work for <see cref="World.Later"/>.</summary>
    public static Credential Make(string email, string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(Size);
        return new() { CredentialId = IdOf(email), Salt = Convert.ToBase64String(salt), Hash = Convert.ToBase64String(Digest(password, salt)) };
    }

    /// <summary>After some wrong tries the next ones have to wait.</summary>
    public bool MustWait(DateTime now) => WrongTries >= FreeTries && now < LastTryDate + pause;

    /// <summary>A try is wrong until it has proved right; otherwise many could be made at once.</summary>
    public void CountTry(DateTime now)
    {
        WrongTries++;
        LastTryDate = now;
    }

    /// <summary>As slow as <see cref="Make"/>.</summary>
    public bool Accepts(string password) =>
        CryptographicOperations.FixedTimeEquals(Digest(password, Convert.FromBase64String(Salt)), Convert.FromBase64String(Hash));

    private static byte[] Digest(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, Rounds, HashAlgorithmName.SHA512, Size);
}
