using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>The store from which a channel's players have their game. It knows them by their device.</summary>
internal static class StoreAnswers
{
    /// <summary>Signs in by the device: who has it has the account.</summary>
    [Serves("/sdk/store/login.php", Anonymous = true)]
    private static object SignIn(World world, string di)
    {
        if (di.Length == 0) throw new Refusal("This device has no key. Please start the game anew.");
        string openId = $"{World.IdOf("store " + di)}";
        ChannelAccount account = ChannelAccount.Of(world, openId) ?? new() { ChannelAccountId = World.IdOf(openId), IsNamed = true };
        string token = Player.NewToken();
        account.TokenId = World.IdOf(token);
        world.Save(account);
        return new
        {
            Code = OperatorCodes.Yes,
            openId,
            token,
            username = world.HolderIdOf(account) is > 0 and var player ? world.Player(player).Get<OvUser>().Name : "",
        };
    }

    /// <summary>Stores show how their players' captains do. This one has no window.</summary>
    [Serves("/sdk/store/role.php", Anonymous = true)]
    private static object TakeRole() => new { Code = OperatorCodes.Yes };
}
