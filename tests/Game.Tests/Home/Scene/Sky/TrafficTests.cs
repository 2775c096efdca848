using Orvane.Game.Home.Scene.Sky;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Tests.Home.Scene.Sky;

public sealed class TrafficTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private const int Somebody = 900_000, Hull = 101, MostShips = 20, MostWaiting = 19;

    private HomeVisit Visit => field ??= shared.ComeHome();

    private List<BackgroundShip> Speakers => SpeakersOf(Visit);

    private static List<BackgroundShip> SpeakersOf(HomeVisit visit) =>
        [.. visit.Home.Object.GetAllBelow<BackgroundShip>().Where(static ship => ship is { inUse: true, userId: not 0 })];

    [Fact]
    public void Only_what_a_stranger_has_just_said_to_all_brings_their_ship()
    {
        foreach ((string why, Action<OvMessage> change) in (ReadOnlySpan<(string, Action<OvMessage>)>)
        [
            ("it is old", static message => message.MessageDate = message.MessageDate.AddMinutes(-1)),
            ("it is private", static message => message.MessageType = MessageType.Private),
            ("it is the fleet's", static message => message.MessageType = MessageType.Alliance),
            ("the player said it", static message => message.UserId = My.User.Id),
            ("nobody knows the ship", static message => message.ShipDesignId = 0),
        ])
        {
            Say(Somebody, "Hello", change);
            Assert.True(Speakers.Count == 0, why);
        }
        Say(Somebody, "Hello");
        Say(Somebody, "Anybody <size=99>there?");
        Assert.Equal("Captain 900000: Anybody ‹size=99>there?", Assert.Single(Speakers).chatText!.Value);
    }

    [Fact]
    public void When_the_sky_is_full_the_latest_wait_for_a_ship_that_has_passed()
    {
        for (int i = 0; i < MostShips + MostWaiting + 6; i++) Say(Somebody + i, "Hello");
        Assert.Equal(MostShips, Speakers.Count);
        Pass(Somebody);
        Assert.Equal(MostShips, Speakers.Count);
        Assert.Contains(Speakers, static ship => ship.userId == Somebody + MostShips + 6);
    }

    [Fact]
    public void Whoever_has_said_two_things_while_the_sky_was_full_comes_in_one_ship()
    {
        const int Talker = Somebody + MostShips, Next = Talker + 1;
        for (int i = 0; i < MostShips; i++) Say(Somebody + i, "Hello");
        Say(Talker, "Hello");
        Say(Talker, "Anybody there?");
        Say(Next, "Hello");
        Pass(Somebody);
        Pass(Somebody + 1);
        Assert.Equal($"Captain {Talker}: Anybody there?", Assert.Single(Speakers, static ship => ship.userId == Talker).chatText!.Value);
        Assert.Single(Speakers, static ship => ship.userId == Next);
    }

    [Fact]
    public void Nobody_speaks_once_the_chat_is_muted()
    {
        for (int i = 0; i <= MostShips; i++) Say(Somebody + i, "Hello");
        Visit.Do(static () => My.User.UserStatus |= (int)UserStatus.MutePublicChat);
        Visit.Game.Run(1.1f);
        Pass(Somebody);
        bool isHeard = Speakers.Exists(static ship => ship.chatTextBox!.Active);
        // The other tests share this player.
        Visit.Do(static () => My.User.UserStatus &= ~(int)UserStatus.MutePublicChat);
        Assert.False(isHeard);
    }

    [Fact]
    public void What_a_passing_captain_says_behind_the_galaxy_map_is_read_afterwards()
    {
        Say(Somebody, "Hello");
        Visit.Do(() => Visit.Home.mainSceneContainer.Active = false);
        Say(Somebody, "Still here");
        Visit.Do(() => Visit.Home.mainSceneContainer.Active = true);
        Assert.Equal("Captain 900000: Still here", Assert.Single(Speakers).chatText!.Value);
        Assert.DoesNotContain(Visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    public void Captains_who_speak_pass_by_in_sight(int shipLevel)
    {
        HomeVisit small = new(shipLevel);
        for (int i = 0; i < MostShips; i++) Say(small, Somebody + i, "Hello");
        Assert.All(SpeakersOf(small), ship =>
        {
            Vector2 place = small.Home.focusCamera.ToScreen(ship.Box.WorldPosition, ship.Box.WorldDepth);
            Assert.InRange(place.Y, 0, small.Game.Stage.Screen.Height);
        });
    }

    private void Pass(int user) => Visit.Do(() =>
        Speakers.Find(ship => ship.userId == user)!.Object.Get<AnimatedMotionController>()!.OnCompletedAnim!());

    private void Say(int user, string words, Action<OvMessage>? change = null) => Say(Visit, user, words, change);

    private static void Say(HomeVisit visit, int user, string words, Action<OvMessage>? change = null) => visit.Do(() =>
    {
        OvMessage message = new()
        {
            UserId = user, UserName = $"Captain {user}", MessageString = words, MessageType = MessageType.Public, ShipDesignId = Hull,
            MessageDate = My.Now,
        };
        change?.Invoke(message);
        visit.Home.Object.Get<PassingShips>()!.PusherMessageReceived(message, isPusher: true);
    });
}
