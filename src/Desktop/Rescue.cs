using Orvane.Game.Net.Transport;
using Orvane.LocalServer;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// When the player's files are damaged, the game must neither begin a new life in silence nor choose between old and new by itself.
/// </summary>
/// <param name="ask">Gives back the number of the answer; none when nobody is there.</param>
internal sealed class Rescue(Func<Question, int?> ask)
{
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
                "Play with the copy", "Begin anew", Leave)
                { Values = [$"{date.ToLocalTime():yyyy-MM-dd HH:mm}"] }
            : new("Your progress is damaged", "The file with your ship can't be read, and there is no copy of it.", "Begin anew", Leave);
        switch (AskUser(question))
        {
            case "Play with the copy": damage.TakeCopy(); break;
            case "Begin anew": damage.BeginAnew(); break;
            default: throw new LaunchException($"{damage.Message} Nothing was changed. Start the game with ./play to choose what shall be done.");
        }
    }

    /// <summary>
    /// Asks what becomes of a player whose key is gone: the server would take them for a new one. True when they are the last captain.
    /// </summary>
    /// <param name="last">Who played here last; null when nobody is known.</param>
    public bool MissKeys(Platform platform, string? last)
    {
        if (!platform.Keys.IsLost && (last == null || DeviceKeyHelper.HasOwnKey(platform))) return false;
        const string Anew = "Begin as a new captain", Back = "Go on with that ship";
        Question question = last == null
            ? new("The key to your ship is damaged",
                "Without it the game can't find your ship. If you have a mail address and a password, begin as a new captain and sign in with them. The damaged files are kept.",
                Anew, Leave)
            : new("The key to your ship is missing", "The game can't tell by itself who you are. The last one who played here was {0}. Is that you?",
                Back, Anew, Leave) { Values = [last] };
        string? answer = AskUser(question);
        if (answer is null or Leave)
            throw new LaunchException("keys.json is missing or damaged, so your ship can't be found. Nothing was changed. Start the game with ./play to choose what shall be done.");
        platform.Keys.Save();
        return answer == Back;
    }

    private string? AskUser(Question question) => ask(question) is >= 0 and int chosen ? question.Answers[chosen] : null;
}
