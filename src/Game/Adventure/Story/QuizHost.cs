namespace Orvane.Game.Adventure.Story;

/// <summary>What the host of the quiz says.</summary>
internal static class QuizHost
{
    private const string hostSpriteId = "9414", hostName = "The Host";

    /// <summary>What the player reads when an alarm has brought them here.</summary>
    public static readonly string[] introTexts =
    [
        "Good evening, galaxy! Tonight's guest didn't know that they were coming. Neither did their chair.",
        "Give it up for Captain [username]! You can stop looking for the door. It is painted on.",
        "The rules are simple. Machines get this wrong, people get it right, and lizards ask for a lawyer.",
    ];

    /// <summary>What the player reads when the game has just been started.</summary>
    public static readonly string[] returnTexts =
    [
        "Welcome back, Captain [username]! We kept your seat warm. Somebody from the audience did.",
        "Same studio, same rules: show us that there is a person under that hat.",
    ];

    public static readonly string[] failTexts =
    [
        "Ooooh. So close! Well. In the same galaxy.",
        "The audience believes in you, and they are paid to. Another one!",
    ];

    public static readonly string[] lockTexts =
    [
        "Three wrong answers! My own toaster did better, and it was nervous.",
        "Take a little rest in the corner, Captain. There are biscuits. They are also wrong.",
    ];

    public static readonly string[] successTexts =
    [
        "Correct! Ladies, gentlemen and mushrooms: a genuine, certified person!",
        "Your prize is your own ship, exactly where you left it. Mind the step, there is none.",
    ];

    /// <summary>All of the text is his, whatever colons it has.</summary>
    public static StoryLine Say(string text) =>
        new(hostSpriteId, hostName.Translate(),
            MissionManager.Instance.ParseUsernameInStoryTexts(text.Translate(), My.User.Name));
}
