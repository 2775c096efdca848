using Orvane.LocalServer;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// When the player's files are damaged, the game must neither begin a new life in silence nor choose between old and new by itself.
/// </summary>
/// <param name="ask">Gives back the number of the answer; none when nobody is there.</param>
internal sealed class Rescue(Func<Question, int?> ask)
{
    /// <summary>It leaves the ship behind, so it stands last, away from what brings it back.</summary>
    private const string Anew = "Begin as a new captain";

    private const string Leave = "Quit";

    /// <summary>The server's address. When it can't start, the player reads why before the game ends.</summary>
    public string Find(ServerHandle server)
    {
        try
        {
            return server.FindAddress(Mend);
        }
        catch (ServerException refusal)
        {
            ask(Question.NoStart(refusal.Reason, refusal.Values));
            throw;
        }
    }

    /// <summary>Offers what can be done when the server can't read its store.</summary>
    public void Mend(DamageException damage)
    {
        Question question = damage.CopyDate is { } date
            ? new("Your progress is damaged", "The file with your ship can't be read. There is a copy of {0}.",
                "Play with the copy", Leave, Anew)
                { Values = [$"{date.ToLocalTime():yyyy-MM-dd HH:mm}"] }
            : new("Your progress is damaged", "The file with your ship can't be read, and there is no copy of it.", Leave, Anew);
        switch (AskUser(question))
        {
            case "Play with the copy": damage.TakeCopy(); break;
            case Anew: damage.BeginAnew(); break;
            default: throw new LaunchException($"{damage.Message} Nothing was changed. Start the game in a window to choose what shall be done.");
        }
    }

    /// <summary>
    /// Asks who a player is whose key is gone or unknown: the server would take them for a new one. Gives back their place among the
    /// captains, and null when they have a key or begin anew.
    /// </summary>
    /// <param name="captains">Who has played here; nobody when the server knows the player's key.</param>
    public int? MissKeys(Platform platform, string[] captains)
    {
        if (!platform.Keys.IsLost && captains.Length == 0) return null;
        Question question = captains.Length == 0
            ? new("The key to your ship is damaged",
                "Without it the game can't find your ship. If you have a mail address and a password, begin as a new captain and sign in with them. The damaged files are kept.",
                Leave, Anew)
            : new("The key to your ship is missing", "The game can't tell by itself who you are. Which of these captains is you?", Leave, Anew)
                { Names = captains };
        int? answer = ask(question);
        if (answer is null or < 0 || answer == captains.Length)
            throw new LaunchException("keys.json is missing, damaged or another ship's, so your ship can't be found. Nothing was changed. Start the game in a window to choose what shall be done.");
        platform.Keys.Save();
        return answer < captains.Length ? answer : null;
    }

    private string? AskUser(Question question) => ask(question) is >= 0 and int chosen ? question.Answers[chosen] : null;
}
