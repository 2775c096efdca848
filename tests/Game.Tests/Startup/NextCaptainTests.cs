/*
 * Puts two captains one after the other on one computer and checks what crosses the change. The
 * first test fills the managers with records of one captain, changes the account, and has
 * RecordsOf walk through memory, from the lasting scene and the PerRun fields on, in search of
 * that captain's number. That walk is also done before the change, because an empty result means
 * something only if the same walk can find a record. The second test drives OwnPrefs.ChangeTo
 * alone and follows one preference of the player's and one of the computer's.
 */
using System.Collections;
using System.Reflection;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Startup;

namespace Orvane.Game.Tests.Startup;

public sealed class NextCaptainTests
{
    /// <summary>
    /// Needs Static or Instance added by the caller, or GetFields gives nothing. DeclaredOnly keeps
    /// inherited fields out, so Look climbs the base types itself and gets their private fields
    /// too.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Whatever a manager will keep one day: this looks at all that is in memory.</summary>
    [Fact]
    public void The_next_captain_on_a_computer_finds_nothing_of_the_last_one()
    {
        Player captain = Player.AtHome(8);
        int last = captain.Id;
        Bench game = captain.Start();
        game.Do(() =>
        {
            MessageManager.Instance.importantMessageDict[7] =
                new() { MessageId = 7, ToUserId = last, MessageType = MessageType.Tournament };
            // A search for the captain's own name, so that the manager ends up holding a record of
            // them.
            FriendManager.Instance.SearchUsers(My.User.Name, null);
            // Put to false so that the check for true at the end shows that the change of account
            // set them back.
            ActivityManager.Instance.isShowMonthCard = ChinaLeagueManager.showDailyDeliveryPanel = false;
        });
        game.Settle();
        // Shows that the walk finds a record while the old captain is still there.
        Assert.Contains(RecordsOf(last, game), static place => place.StartsWith(nameof(FriendManager), StringComparison.Ordinal));

        game.Do(() => UserManager.Instance.NewAccount(static _ => AccountChange.AfterAccountChange()));
        Arrive(game, nameof(GameSceneName.CreateRoleScene));
        // The old number in the new name does no harm: it is text, and Look passes over strings.
        game.Do(() => UserManager.Instance.CreateRoleRequest(static _ => GameController.ReloadGame(), 1, 1, $"Pam {last}", 101));
        Arrive(game, nameof(GameSceneName.MainScene));
        game.Settle();
        Assert.NotEqual(last, game.Ask(static () => My.User.Id));
        Assert.Empty(RecordsOf(last, game));
        Assert.True(game.Ask(static () => ActivityManager.Instance.isShowMonthCard && ChinaLeagueManager.showDailyDeliveryPanel));
        // Empty managers would pass the search above as well, so this asks for something that the
        // new captain must have.
        Assert.NotEmpty(game.Ask(static () => AchievementManager.Instance.GetAchievementList()));
    }

    [Fact]
    public void What_players_have_seen_waits_until_they_come_back()
    {
        const string league = LeagueLevelUpController.STORE_KEY;
        Bench game = Benches.With();
        Prefs prefs = game.Stage.Platform.Prefs;
        prefs.Set(league, 5);
        prefs.Set("MusicVolume", 0.5f);
        // ChangeTo is expected to answer true when it leaves a player with a number, here 1 or 2.
        // The first call and the step from 0 to 2 leave nobody, so they give false, and what is
        // already there stays with player 1.
        Assert.False(ChangeTo(1));
        Assert.Equal(5, prefs.GetInt(league));

        // A new captain has no number before they have a ship.
        Assert.True(ChangeTo(0));
        Assert.False(prefs.Has(league));
        Assert.False(ChangeTo(2));
        prefs.Set(league, 2);
        Assert.True(ChangeTo(1));
        Assert.Equal(5, prefs.GetInt(league));
        Assert.True(ChangeTo(2));
        Assert.Equal(2, prefs.GetInt(league));
        // Not the player's own, so it is the same after five changes.
        Assert.Equal(0.5f, prefs.GetFloat("MusicVolume"));

        bool ChangeTo(int player) => game.Ask(() => OwnPrefs.ChangeTo(player));
    }

    /// <summary>
    /// Runs in steps of 0.1 for up to 150 seconds of the game. If time runs out, the assertion
    /// names the scene that stood instead.
    /// </summary>
    private static void Arrive(Bench game, string scene)
    {
        for (float left = 150; left > 0 && game.Stage.Scenes.Active.Name != scene; left -= 0.1f) game.Run(0.1f);
        Assert.Equal(scene, game.Stage.Scenes.Active.Name);
    }

    /// <summary>Where something of that player is kept, from what outlives scenes and the values of the run on.</summary>
    private static List<string> RecordsOf(int userId, Bench game) => game.Ask(() =>
    {
        List<string> found = [];
        // Compares by reference, so that circles end while two records with equal values are both
        // looked at.
        HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
        foreach (Component part in game.Stage.Scenes.Lasting.GetAllBelow<Component>()) Look(part, part.GetType().Name);
        // A static field of an open generic type can't be read by reflection, so those types are
        // left out.
        foreach (Type type in typeof(SimpleManager).Assembly.GetTypes().Where(static type => !type.ContainsGenericParameters))
            foreach (FieldInfo field in type.GetFields(Own | BindingFlags.Static))
                if (field.FieldType is { IsGenericType: true } kind && kind.GetGenericTypeDefinition() == typeof(PerRun<>))
                    Look(kind.GetProperty("Value")!.GetValue(field.GetValue(null)), $"{type.Name}.{field.Name}");
        return found;

        void Look(object? item, string path)
        {
            // The call to seen.Add stands last, so that just what is worth a walk is remembered.
            if (item is null or string or Delegate or Type or SceneObject || item.GetType().IsPrimitive || !seen.Add(item)) return;
            if (item is IEnumerable items)
            {
                // Of a map only the values are followed. Collections must be dealt with before the
                // namespace is tested, which would drop those of the platform.
                foreach (object? one in items is IDictionary map ? map.Values : items) Look(one, path);
                return;
            }
            if (item.GetType().Namespace?.StartsWith("Orvane.", StringComparison.Ordinal) != true) return;
            // The walk goes on below a record that was found, so records inside it are listed with
            // their own paths.
            if (item is OvObject && Owners(item).Contains(userId)) found.Add($"{path}: {item.GetType().Name}");
            for (Type? type = item.GetType(); type != null && type != typeof(Component); type = type.BaseType)
                foreach (FieldInfo field in type.GetFields(Own | BindingFlags.Instance)) Look(field.GetValue(item), $"{path}.{field.Name}");
        }
    });

    /// <summary>
    /// Properties that are missing or no plain int are passed over. An Id counts for a user alone,
    /// since another record's Id may equal the captain's number by chance.
    /// </summary>
    private static IEnumerable<int> Owners(object record) =>
        from name in (string[])["UserId", "Id", "ToUserId"]
        let property = record.GetType().GetProperty(name)
        where property?.PropertyType == typeof(int) && (name != "Id" || record is Model.Records.Account.OvUser)
        select (int)property.GetValue(record)!;
}
