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

    /// <summary>Tells the player that what opens their account can't be read.</summary>
    public void MissKeys(Prefs keys)
    {
        if (!keys.IsLost) return;
        Question question = new("The key to your ship is damaged",
            "Without it the game can't find your ship. If you have a mail address and a password, begin as a new captain and sign in with them. The damaged files are kept.",
            "Begin as a new captain", Leave);
        if (AskUser(question) != question.Answers[0])
            throw new LaunchException("keys.json and its copy are damaged, so your ship can't be found. Nothing was changed. Start the game with ./play to choose what shall be done.");
        keys.Save();
    }

    private string? AskUser(Question question) => ask(question) is >= 0 and int chosen ? question.Answers[chosen] : null;
}
