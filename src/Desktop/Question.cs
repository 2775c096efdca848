using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Config.Languages;
using Orvane.Game.Engine.Popups;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>What the player must decide before the game can begin.</summary>
internal sealed record Question(string Title, string Message, params string[] Answers)
{
    /// <summary>Fills the places of the message.</summary>
    public IReadOnlyList<object> Values { get; init; } = [];

    /// <summary>Answers that are somebody's name. They stand above the others, and nobody translates them.</summary>
    public IReadOnlyList<string> Names { get; init; } = [];

    /// <summary>Tells why there will be no game: who starts it by a click sees no console.</summary>
    public static Question NoStart(string reason, IReadOnlyList<object> values) =>
        new("The game can't start", reason, "Ok") { Values = values };

    /// <summary>The place of the chosen answer; null when the player leaves, or nobody is there to see it.</summary>
    public int? Ask(GameRun run, Window window, Ending ending)
    {
        int? chosen = null;
        bool isLeft = false;
        run.Do(() =>
        {
            Configuration.Begin(new());
            AlertOptionButton[] buttons =
            [
                .. Names.Concat(Answers.Select(static answer => answer.Translate()))
                    .Select(static words => new AlertOptionButton(words, null)),
            ];
            AlertController.ShowOptionPanel(Title.Translate(), Message.Translate([.. Values]), buttons,
                index => chosen = index, () => isLeft = true, showCancelButton: false);
        });
        while (window.HasScreen && chosen == null && !isLeft && !window.IsClosed && !ending.IsAsked && !run.IsEnding)
        {
            window.ReadInput(run);
            run.Tick(window.FrameSeconds);
            window.Show(run.Stage);
        }
        run.Close();
        return chosen;
    }
}
