using Orvane.Game.Net.Account;

namespace Orvane.Game.Tests.Net.Account;

public sealed class CaptainTests
{
    private readonly Player player = Player.AtHome();
    private readonly Bench game;
    private readonly List<string> heard = [];

    public CaptainTests() => game = player.PlayAboard();

    [Fact]
    public void The_first_change_of_name_is_free_and_the_second_one_is_not()
    {
        OvUser user = player.Get<OvUser>();
        user.Credits = 1200;
        user.CaptainCharacterDesignId =
            player.See(static own => own.Ship.OvMainCharacters.First(static member => member.IsCaptain).CharacterDesignId);
        player.Save(user);
        string name = $"Una {Guid.NewGuid().ToString()[..8]}";
        foreach (string wanted in new[] { "Beatrix Moss", $"{name} & Co", name, $"{name} 2", $"{name} 3" })
            Do(user => user.RenameRequest(wanted, ended => heard.Add(ended.Message)));
        Assert.Equal(["Somebody else is called Beatrix Moss. Beatrix Moss 2 is free.",
            "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.", "", "",
            "Not enough ridudiv."], heard);
        Assert.Equal(($"{name} 2", 200, 2),
            (player.Get<OvUser>().Name, player.Get<OvUser>().Credits, player.Get<OvUser>().ChangeNameTimes));
        Assert.Equal($"{name} 2", player.Get<OvShip>().ShipName);
        game.Do(() => Assert.Equal(($"{name} 2", $"{name} 2", $"{name} 2"),
            (My.User.Name, My.Ship.ShipName, My.Ship.OvMainCharacters.First(static member => member.IsCaptain).CharacterName)));
    }

    [Fact]
    public void Whoever_is_called_like_a_ship_of_the_tables_is_called_so_in_every_language()
    {
        player.Change<OvUser>(static user => user.LanguageKey = "de");
        Do(static user => user.RenameRequest("Handcart", null));
        game.Do(static () => UserManager.Instance.DownloadUserLogin(null));
        game.Settle();
        game.Do(static () => Assert.Equal(("Handcart", "Handcart"), (My.User.Name, My.Ship.ShipName)));
    }

    /// <summary>Also in the server's sentences.</summary>
    [Fact]
    public void Fleets_and_starbases_that_are_called_like_things_of_the_tables_are_called_so_in_every_language()
    {
        Player admiral = Player.AtHome(shipLevel: 5, room: RoomType.Council);
        admiral.Change<OvUser>(static user => user.LanguageKey = "de");
        admiral.FoundStarbase("Mule");
        OvUser starbase = admiral.See(static own => own.World.All<OvUser>()
            .Single(user => user.UserType == UserType.UserTypeAlliance && user.AllianceId == own.Get<OvUser>().AllianceId));
        string told = $"{admiral.Ask("/ShipService/InspectShip2", ("userId", starbase.Id))}";
        Assert.Contains("ShipName=\"Mule\"", told, StringComparison.Ordinal);
        Assert.Contains("AllianceName=\"Mule\"", told, StringComparison.Ordinal);
        Assert.Equal("Mule: Tee", admiral.See(static own => own.Say("{0}: Tee", "Mule")));
    }

    [Fact]
    public void Names_that_are_offered_are_free()
    {
        Do(user => user.CreateRoleRandomNameRequest(reply => heard.Add(reply.Value!)));
        string name = heard[0].Split('"')[3];
        Do(user => user.RenameRequest(name, null));
        Assert.Equal(name, player.Get<OvUser>().Name);
    }

    [Fact]
    public void A_name_that_is_being_typed_is_checked_only_as_it_is_in_the_end()
    {
        Player newcomer = Player.New();
        Bench typing = newcomer.Play();
        string name = $"Ilu {Guid.NewGuid().ToString()[..8]}";
        typing.Do(() =>
        {
            foreach (string typed in new[] { "Beatrix Mo", "Beatrix Moss" })
                UserManager.Instance.ValidateUser(typed, ended => heard.Add($"{ended.Message}{ended.Value.Suggestion}"));
        });
        typing.Settle();
        typing.Do(() =>
            UserManager.Instance.ValidateUser(name, ended => heard.Add($"{ended.Message}{ended.Value.Suggestion}{ended.Value.HasShip}")));
        typing.Settle();
        Assert.Equal(["Beatrix Moss 2", "False"], heard);
        typing.Do(() =>
            Assert.Equal((name, newcomer.Now), (My.User.Name, Game.Engine.Shared.SharedManager.Instance.CurrentTime())));
    }

    private void Do(Action<UserManager> action)
    {
        game.Do(() => action(UserManager.Instance));
        game.Settle();
    }
}
