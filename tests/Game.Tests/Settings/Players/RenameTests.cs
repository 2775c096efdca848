using Orvane.Headless;
using Orvane.Model.Records.Account;

namespace Orvane.Game.Tests.Settings.Players;

public sealed class RenameTests
{
    [Fact]
    public void A_captain_can_have_two_names_also_later()
    {
        const string Name = "Nova of Doorstep";
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.ShowPanel("RenamePanel");
        game.Named("nameField").Get<TextField>()!.Value = Name;
        game.Click("confirmButton");
        game.Settle();
        Assert.Equal(Name, player.Get<OvUser>().Name);

        // The second change costs a lot. Who asks for the same name once more has changed nothing.
        int ridudiv = player.Get<OvUser>().Credits;
        player.Ask("/WebApi/UserService/ChangeUserName", ("userName", Name));
        Assert.Equal((ridudiv, 1), (player.Get<OvUser>().Credits, player.Get<OvUser>().ChangeNameTimes));
    }

    [Fact]
    public void A_name_that_is_proposed_in_place_of_a_taken_one_can_be_had()
    {
        using RestartingServer server = new(isRegional: true);
        Player player = Player.AtHome(server: server);
        string refusal = player.Ask("/WebApi/UserService/ChangeUserName", ("userName", "Ilo-Wen")).Refusal()!;
        Assert.Equal("Somebody else is called Ilo-Wen. Ilo-We 2 is free.", refusal);
    }
}
