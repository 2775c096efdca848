/*
 * Asks for consent to videos and checks that an early Enter gives no answer, while Escape refuses
 * and closes the question.
 */
using Orvane.Game.Store.Ads;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store.Ads;

public sealed class ConsentTests(SharedGame shared) : IClassFixture<SharedGame>
{
    [Fact]
    public void Nobody_agrees_to_videos_by_a_key_before_they_could_read_and_whoever_refuses_is_asked_no_more()
    {
        Bench game = shared.ComeHome().Game;
        List<bool> answers = [];
        game.Do(() => AdManager.Instance.AskForConsent(answers.Add));
        game.Run(1);
        game.Press(Key.Enter);
        game.Run(1);
        // After one second the button still shows its countdown, and Enter has added nothing to
        // the list.
        Assert.Equal(("1", 0), (game.TextOf("consentButtonText"), answers.Count));
        game.Press(Key.Escape);
        Assert.Equal([false], answers);
        Assert.False(game.IsShown("consentButton"));
        game.Do(() => AdManager.Instance.AskForConsent(answers.Add));
        // The second request answers without a frame being run, so no button is waited for.
        Assert.Equal([false, true], answers);
    }
}
