using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;

namespace Orvane.ServerTests.Net.Account;

public sealed class StretchTests
{
    [Fact]
    public async Task Whoever_plays_for_too_long_without_a_break_is_asked_whether_they_are_human()
    {
        await using OwnServer own = new();
        TestClock clock = new();
        await using GameServer server = await GameServer.Start(own.Options with { Clock = clock, LongestStretch = TimeSpan.FromHours(8) });
        string token = await server.Do(static world => world.Welcome(new OvUser { Name = "Pim" }).SignIn());
        clock.Move(TimeSpan.FromHours(7));
        Assert.False(await IsAsked());
        clock.Move(TimeSpan.FromHours(2));
        Assert.True(await IsAsked());

        Task<bool> IsAsked() => server.Do(world => QuizAnswers.Due(world.PlayerOf(token)) != null);
    }
}
