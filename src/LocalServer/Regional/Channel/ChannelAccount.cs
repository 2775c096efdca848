using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Apis.Users;

namespace Orvane.LocalServer;

/// <summary>
/// How the region's operator or a store knows somebody. It is nobody's until their first visit, and from then on their player's.
/// </summary>
public sealed class ChannelAccount : PasswordLock
{
    private static readonly TimeSpan namingTime = TimeSpan.FromMinutes(15);

    /// <summary>Made from the phone number, or from what else they are called, see <see cref="World.IdOf"/>.</summary>
    [Wire] public long ChannelAccountId { get; set; }

    /// <summary>Made from the token that signs them in.</summary>
    [Wire] public long TokenId { get; set; }

    /// <summary>The id of the account under another name, to which this one belongs.</summary>
    [Wire] public long SameAsId { get; set; }

    [Wire] public bool HasPhone { get; set; }

    /// <summary>On which device the phone's password was set.</summary>
    [Wire] public long PasswordDeviceId { get; set; }

    /// <summary>The player has said who they are. What they said isn't kept.</summary>
    [Wire] public bool IsNamed { get; set; }

    /// <summary>The player has just proved that the account is theirs, and can say until then who they are.</summary>
    [Wire] public DateTime NamingEndDate { get; set; }

    /// <summary>The player had their reward for five stars before <see cref="FiveStars"/> told it.</summary>
    [Wire] public bool IsThanked { get; set; }

    /// <summary>The store knows the device, not who plays on it.</summary>
    public bool IsOfStore => !HasPhone && Hash.Length == 0;

    public static ChannelAccount? Of(World world, string name) =>
        world.Find<ChannelAccount>(World.IdOf(name)) is { SameAsId: not 0 } other
            ? world.Find<ChannelAccount>(other.SameAsId) : world.Find<ChannelAccount>(World.IdOf(name));

    /// <summary>Null as long as nobody has played with that account.</summary>
    public static Player? HolderOf(World world, string name) =>
        Of(world, name) is { } account && world.HolderIdOf(account) is > 0 and var id ? world.Player(id) : null;

    /// <summary>The account is theirs. Before they go on, they have to say who they are.</summary>
    public object Admit(World world)
    {
        if (!IsNamed)
        {
            NamingEndDate = world.CurrentTime + namingTime;
            world.Save(this);
            return new { Code = OperatorCodes.Unnamed };
        }
        string token = Player.NewToken();
        TokenId = World.IdOf(token);
        world.Save(this);
        return new { Code = OperatorCodes.Yes, token };
    }

    /// <summary>The player who has signed in with that token, and has a game.</summary>
    public static Player PlayerOf(World world, string token) =>
        world.HolderIdOf(WithToken(world, token)) is > 0 and var id ? world.Player(id) : throw new Refusal("Please sign in again.");

    /// <summary>
    /// The device signs the account's player in from now on. A new account takes the player whom the device had, unless that one has a
    /// phone or a name already.
    /// </summary>
    public static void Board(World world, PlatformLoginRequestApi login)
    {
        ChannelAccount account = WithToken(world, login.PlatformToken);
        long id = World.IdOf(login.DeviceKey);
        Device? device = world.Find<Device>(id);
        Player? before = device == null ? null : world.OwnerOf(device);
        if (world.HolderIdOf(account) == 0)
        {
            account.ForgetStrangers(world, id);
            world.Give(account,
                before is { } guest && guest.All<ChannelAccount>().TrueForAll(static known => known.IsOfStore)
                    ? guest : SignInAnswers.Welcome(world, login));
        }
        Player player = world.OwnerOf(account);
        player.Change(AccountAnswers.Admit);
        if (device == null) player.Save(new Device { DeviceId = id });
        else if (player != before)
        {
            device.RefreshId = 0;
            world.Give(device, player);
        }
    }

    /// <summary>Until the first visit everybody could read a phone's codes, and set its password with them.</summary>
    private void ForgetStrangers(World world, long deviceId)
    {
        if (!HasPhone) return;
        if (PasswordDeviceId != deviceId) Salt = Hash = "";
        if (world.Find<OneTimeCode>(ChannelAccountId) is { } code) world.Delete(code);
    }

    private static ChannelAccount WithToken(World world, string token) =>
        world.All<ChannelAccount>(World.IdOf(token)).FirstOrDefault() ?? throw new Refusal("Please sign in again.");
}
