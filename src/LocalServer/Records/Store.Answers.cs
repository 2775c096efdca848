namespace Orvane.LocalServer;

/// <summary>Answers to requests with a number, in case the game never heard them. Each is kept together with what it has changed.</summary>
internal sealed partial class Store
{
    /// <summary>No game asks for so long: after some minutes without the server it begins anew.</summary>
    private static readonly TimeSpan longestDoubt = TimeSpan.FromHours(1);

    /// <summary>The present answer has changed something.</summary>
    public bool IsChanging => isChanging;

    public string? AnswerTo(int player, string number) =>
        Command("select text from answers where player = $player and number = $number", ("$player", player), ("$number", number))
            .ExecuteScalar() as string;

    public void KeepAnswer(int player, string number, string text, DateTime now)
    {
        Change("delete from answers where given < $oldest", ("$oldest", (now - longestDoubt).Ticks));
        Change("insert into answers values ($player, $number, $given, $text)",
            ("$player", player), ("$number", number), ("$given", now.Ticks), ("$text", text));
    }
}
