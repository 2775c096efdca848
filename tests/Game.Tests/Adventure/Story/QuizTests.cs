using Orvane.Game.Adventure.Story;

namespace Orvane.Game.Tests.Adventure.Story;

/// <summary>Somebody who is asked whether they are a person gets out of the studio again.</summary>
public sealed class QuizTests
{
    private readonly Player player = Player.AtHome(shipLevel: 3);
    private readonly Bench game;

    public QuizTests()
    {
        player.Save(new LocalServer.AskedQuiz
        {
            AskedQuizId = player.Id,
            Answer = "item:5",
            Quiz = new() { QuizId = 1, UserId = player.Id, Question = "Which?", OptionsString = "item:5|item:7|character:1" },
        });
        game = player.PlayAboard();
    }

    [Fact]
    public void The_right_answer_leads_back_into_the_game()
    {
        game.Show("QuizScene");
        Listen();
        game.Run(1);
        game.Click("QuizButton(Clone)");
        game.Click("submitButton");
        game.Run(2);
        Listen(until: () => game.Stage.Find<QuizSceneController>() == null);
        Assert.Empty(player.All<LocalServer.AskedQuiz>());
    }

    [Fact]
    public void Three_wrong_answers_lead_into_the_corner_and_out_of_it()
    {
        game.Show("QuizScene");
        for (int i = 0; i < 3; i++)
        {
            Listen();
            // Whoever taps on while the host speaks hasn't answered yet.
            game.Click("submitButton");
            game.Run(2);
            Assert.True(game.IsShown("quizQuestionPanel"));
            player.Change<LocalServer.AskedQuiz>(static asked => asked.Answer = "item:1", player.Id);
            game.Click("QuizButton(Clone)");
            game.Click("submitButton");
            game.Run(2);
        }
        Listen(until: () => game.IsShown("AlertPanel(Clone)/button"));
        Assert.True(player.Get<OvUser>().BlockAuthAttemptsUntilDate > player.Now);
        game.Press(Key.Escape);
        Assert.True(game.IsShown("AlertPanel(Clone)/button"), "Until the pause is over, no answer counts.");
        game.Skip(TimeSpan.FromMinutes(11));
        game.Run(1);
        Assert.True(player.Get<OvUser>().BlockAuthAttemptsUntilDate < player.Now);
    }

    [Fact]
    public void The_host_is_heard_to_the_end_whatever_colons_he_has()
    {
        game.Do(static () => QuizSceneController.Enter(QuizCause.Arrival));
        game.Run(2);
        List<string> heard = [];
        Listen(() =>
        {
            if (game.Stage.Find<QuizSceneController>() is { } studio) heard.Add(studio.teller.storyMainText.Value);
            return game.IsShown("submitButton");
        });
        Assert.Contains(heard, static text => text.StartsWith("Same studio, same rules: show us"));
    }

    [Theory]
    [InlineData(0.2, "Four")]
    [InlineData(2, "Two")]
    public void Two_taps_lead_to_the_last_text_only_when_they_come_right_after_each_other(double seconds, string text)
    {
        game.Show("QuizScene");
        StoryTeller teller = game.Stage.Find<QuizSceneController>()!.teller;
        game.Do(() => teller.Tell(["One", "Two", "Three", "Four"], static () => { }));
        game.Run(1);
        game.Do(teller.Tap);
        // In one frame, however long.
        game.Skip(TimeSpan.FromSeconds(seconds));
        game.Do(teller.Tap);
        game.Run(0.1f);
        Assert.Equal(text, teller.storyMainText.Value);
    }

    private void Listen(Func<bool>? until = null)
    {
        until ??= () => game.IsShown("submitButton");
        for (int i = 0; i < 60 && !until(); i++)
        {
            if (game.IsShown("storyTapButton")) game.Do(static () => QuizSceneController.Instance!.teller.Tap());
            game.Run(1);
        }
        Assert.True(until());
    }
}
