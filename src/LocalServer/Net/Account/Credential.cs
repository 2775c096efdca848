namespace Orvane.LocalServer;

/// <summary>A mail address with its password: a way into its player's account from any device.</summary>
public sealed class Credential : PasswordLock
{
    /// <summary>Made from the address in lower case, see <see cref="World.IdOf"/>: there is one account for each.</summary>
    [Wire] public long CredentialId { get; set; }

    public static long IdOf(string email) => World.IdOf(email.Trim().ToLowerInvariant());

    public static Credential Make(string email, string password, int rounds)
    {
        (string salt, string hash) = Digest(password, rounds);
        return new() { CredentialId = IdOf(email), Salt = salt, Hash = hash };
    }
}
