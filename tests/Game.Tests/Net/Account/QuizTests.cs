using Orvane.Game.Net.Account;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Net.Account;

public sealed class QuizTests
{
    [Fact]
    public void Three_wrong_answers_to_the_quiz_mean_a_pause()
    {
        Player player = Player.AtHome();
        Bench game = player.Play();
        List<string> heard = [];
        player.Save(new AskedQuiz { AskedQuizId = player.Id, Answer = "item:5", Quiz = new() { QuizId = 1, UserId = player.Id } });
        Do(() => HeartbeatManager.Instance.CheckHeartbeat(null));
        void Answer(string? answer) =>
            Do(() => UserManager.Instance.SubmitQuiz(UserManager.currentQuiz!.QuizId, answer ?? player.Get<AskedQuiz>().Answer,
                ended => heard.Add($"{ended.Error?.ErrorCode ?? ErrorCode.NoError}")));
        foreach (string? answer in new[] { "item:7", "", "item:7|item:5", null }) Answer(answer);
        game.Do(() =>
            Assert.Equal(player.Now.AddMinutes(10), My.User.BlockAuthAttemptsUntilDate, TimeSpan.FromSeconds(2)));
        game.Skip(TimeSpan.FromMinutes(10));
        Answer(null);
        Assert.Equal(["RecaptchaFailed", "RecaptchaFailed", "RecaptchaFailedThreeTimes", "RecaptchaFailedThreeTimes", "NoError"], heard);
        Assert.Empty(player.All<AskedQuiz>());
        game.Do(() => Assert.Equal(player.Now, My.Now, TimeSpan.FromSeconds(1)));

        void Do(Action action)
        {
            game.Do(action);
            game.Settle();
        }
    }
}
