using System.ComponentModel.DataAnnotations;
using System.Net;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Apis.Users;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The accounts between which a player can choose, and how each is protected.</summary>
internal static class AccountAnswers
{
    private const int MostKeys = 100, KeyWithComma = 37;
    internal const string DeletionPage = "/UserService/ConfirmDeletion";

    private const string ToVerify = "Your code to verify your address is {0}. It is good for {1} minutes.",
        ToDelete = "Your code to delete your account is {0}. It is good for {1} minutes.",
        ToSetPassword = "Your code to set a new password is {0}. It is good for {1} minutes.",
        WrongCode = "This code is wrong or too old.";
    private const string WrongPassword = "Address or password is wrong. Please try again.",
        TooManyTries = "Too many wrong tries. Please wait a little.";

    /// <summary>The key is nobody's: the next login with it begins a new account.</summary>
    [Serves("/UserService/GenerateKey", Anonymous = true)]
    private static Reply GenerateKey() => new Reply().With("key", Guid.NewGuid().ToString());

    /// <summary>Which of these keys, counted from 0, is that of the captain who was here last.</summary>
    [Serves("/UserService/FindDeviceKey", Anonymous = true)]
    private static Reply FindKey(World world, [MaxLength(MostKeys * KeyWithComma)] string deviceKeys)
    {
        (OvUser User, int Number)[] known = [.. deviceKeys.Split(',').Take(MostKeys).Select(World.IdOf).Index()
            .Where(key => world.Find<Device>(key.Item) != null)
            .Select(key => (world.OwnerOf(world.Get<Device>(key.Item)).Get<OvUser>(), key.Index))];
        return known.Length == 0 ? new() : new Reply().With("number", known.MaxBy(static key => key.User.LastLoginDate).Number);
    }

    [Serves("/UserService/NewAccount")]
    private static Reply NewAccount(Player player, string deviceKey)
    {
        Device device = player.Get<Device>(World.IdOf(deviceKey));
        if (player.Session!.DeviceId != device.DeviceId) throw new Refusal("Please do this on the device itself.");
        device.RefreshId = 0;
        player.World.Give(device,
            player.World.Welcome(new OvUser { LanguageKey = player.Get<OvUser>().LanguageKey, CreationDate = player.Now }));
        return new();
    }

    [Serves("/UserService/RegisterUser4")]
    private static Reply Register(Player player, RegisterUserRequestApi wish)
    {
        // The channel has its players' accounts. An address of their own would let others back in after a new password there.
        if (player.World.IsRegional) throw new Refusal(World.NotHere);
        string email = wish.Email.Trim();
        if (!Registration.IsMailAddress(email))
            throw new Refusal("This is no mail address.");
        ExpectStrong(wish.Password);
        ExpectFree(player, email);
        return player.Later(() => Credential.Make(email, wish.Password, player.World.Options.PasswordRounds), (player, credential) =>
        {
            ExpectFree(player, email);
            player.Save(credential);
            OvUser user = player.Change(user =>
            {
                user.Email = email;
                user.EmailStatus = EmailVerificationStatus.IsEmailValid;
                user.AuthenticationType = AuthenticationType.Basic;
                user.IsEmailNotificationEnabled = wish.EmailNotificationEnabled;
                Admit(user);
            });
            return new Reply(user).With("refreshToken", player.Trust(player.Get<Device>(player.Session!.DeviceId)));
        });
    }

    /// <summary>
    /// The device signs the account in that has the address. The one that it had before can be reached with its own address only.
    /// </summary>
    [Serves("/UserService/UserEmailPasswordAuthorize4", Anonymous = true, Checksum = "deviceKey email clientDateTime accessToken key")]
    private static Reply AuthorizeEmail(World world, string deviceKey, string email, string password) =>
        Authorize(world, world.Find<Credential>(Credential.IdOf(email)), deviceKey, password);

    /// <summary>Signs in on a device whose account asks for the password at each start.</summary>
    [Serves("/UserService/UserKeyPasswordAuthorize", Anonymous = true)]
    private static Reply AuthorizeKey(World world, string deviceKey, string password) => Authorize(world,
        world.Find<Device>(World.IdOf(deviceKey)) is { } device ? world.OwnerOf(device).All<Credential>().FirstOrDefault() : null,
        deviceKey, password);

    /// <summary>Nobody can find out by it who plays here.</summary>
    [Serves("/UserService/SendPasswordCode", Anonymous = true)]
    private static Reply SendPasswordCode(World world, string email)
    {
        if (world.Find<Credential>(Credential.IdOf(email)) is { } credential)
        {
            Player player = world.OwnerOf(credential);
            OneTimeCode.Send(player, player.Get<OvUser>().Email, ToSetPassword);
        }
        return new();
    }

    /// <summary>For somebody who has forgotten the last one. Wrong codes count as wrong passwords.</summary>
    [Serves("/UserService/SetPassword", Anonymous = true)]
    private static Reply SetPassword(World world, string email, string code, string password)
    {
        ExpectStrong(password);
        if (world.Find<Credential>(Credential.IdOf(email)) is not { } credential) return Reply.No(WrongCode);
        if (credential.MustWait(world.CurrentTime)) return Reply.No(TooManyTries);
        Player player = world.OwnerOf(credential);
        credential.CountTry(world.CurrentTime);
        player.Save(credential);
        // Until the password is set, the code stays good: the server may end before.
        if (!OneTimeCode.Use(player, ToSetPassword, code, isKept: true)) return Reply.No(WrongCode);
        return world.Later(() => Credential.Make(email, password, world.Options.PasswordRounds), (world, made) =>
        {
            Player player = world.OwnerOf(world.Get<Credential>(made.CredentialId));
            if (!OneTimeCode.Use(player, ToSetPassword, code)) return Reply.No(WrongCode);
            player.Save(made);
            // Whoever came in with the last one has to know this one, too.
            EndTrust(player, player.All<Device>());
            return new Reply();
        });
    }

    [Serves("/UserService/SetAuthenticationType")]
    private static Reply SetAuthenticationType(Player player, AuthenticationType authenticationType, string refreshToken = "")
    {
        if (player.All<Credential>().Count == 0) throw new Refusal("Please register your mail address first.");
        if (authenticationType is not (AuthenticationType.Basic or AuthenticationType.JWT))
            throw new Refusal("There is no such protection here.");
        // Whoever wants to be asked for the password needs no trust, which a new one has ended.
        if (authenticationType == AuthenticationType.Basic
            && player.Get<Device>(player.Session!.DeviceId).RefreshId != World.IdOf(refreshToken))
            throw new Refusal("Please start the game anew, and sign in with your password.");
        // Until now each device was trusted when it started, whoever has it.
        if (authenticationType == AuthenticationType.JWT)
            EndTrust(player, player.All<Device>().Where(device => device.DeviceId != player.Session!.DeviceId));
        return new(player.Change(user => user.AuthenticationType = authenticationType));
    }

    [Serves("/UserService/VerifyEmail")]
    private static Reply SendCode(Player player)
    {
        OneTimeCode.Send(player, EmailOf(player), ToVerify);
        return new();
    }

    [Serves("/UserService/VerifyEmailVerificationCode")]
    private static Reply VerifyCode(Player player, string emailVerificationCode)
    {
        if (!OneTimeCode.Use(player, ToVerify, emailVerificationCode)) return Reply.No(WrongCode);
        return new(player.Change(user => user.EmailStatus = EmailVerificationStatus.IsEmailVerified));
    }

    /// <summary>Whoever has no address reads the code on the screen.</summary>
    [Serves("/UserService/DeleteAccount")]
    private static Reply AskToDelete(Player player) =>
        new Reply().With("code", OneTimeCode.Send(player, player.Get<OvUser>().Email, ToDelete,
            ("To delete it at once, open {0}", DeletionPage)));

    /// <summary>Called from the letter, in a browser: the player's game hears that it has lost its account.</summary>
    [Serves("/UserService/ConfirmDeletion", Anonymous = true)]
    private static string DeleteByLetter(World world, int userId, string code)
    {
        Player player = world.Player(userId);
        if (!OneTimeCode.Use(player, ToDelete, code)) return Page(player.Say("This address is wrong or too old."));
        OvUser user = player.Get<OvUser>();
        string farewell = Page(player.Say("Your account is deleted. The kettle will miss you."));
        user.UserType = UserType.UserTypeDisabled;
        player.PushUpdate(player.Save(user));
        Close(player);
        return farewell;
    }

    [Serves("/UserService/ConfirmAccountDeletionCode")]
    private static Reply Delete(Player player, string verificationCode)
    {
        if (!OneTimeCode.Use(player, ToDelete, verificationCode)) return Reply.No(WrongCode);
        Close(player);
        return new();
    }

    /// <summary>Whoever has said who they are is no guest any more: others can report them.</summary>
    public static void Admit(OvUser user)
    {
        if (user.UserType == UserType.Unverified) user.UserType = UserType.Verified;
    }

    /// <summary>Fleet and friends hear of it before the account is gone.</summary>
    public static void Close(Player player)
    {
        Members.Leave(player);
        FriendAnswers.Leave(player);
        Battles.LeaveToOthers(player);
        player.World.Erase(player);
    }

    private static string Page(string words) => $$"""
        <!DOCTYPE html>
        <html><head><meta charset="utf-8"><title>Orvane</title>
        <style>body { background: #12121f; color: #e8e4d8; font: 1.3em sans-serif; text-align: center; padding-top: 30vh }</style>
        </head><body><p>{{WebUtility.HtmlEncode(words)}}</p></body></html>
        """;

    private static string EmailOf(Player player) =>
        player.Get<OvUser>().Email is { Length: > 0 } email ? email : throw new Refusal("Please register your mail address first.");

    private static Reply Authorize(World world, Credential? credential, string deviceKey, string password)
    {
        if (deviceKey.Length == 0) throw new Refusal("This device has no key. Please start the game anew.");
        // An unknown address takes as long as a wrong password, so that nobody can find out who plays.
        int rounds = world.Options.PasswordRounds;
        if (credential == null)
            return world.Later(() => new Credential().Accepts(password, rounds), static (_, _) => Reply.No(WrongPassword));
        if (credential.MustWait(world.CurrentTime)) return Reply.No(TooManyTries, ErrorCode.TooManyTries);
        credential.CountTry(world.CurrentTime);
        world.OwnerOf(credential).Save(credential);
        return world.Later(() => credential.Accepts(password, rounds), (world, isRight) =>
        {
            if (!isRight) return Reply.No(WrongPassword);
            Credential right = world.Get<Credential>(credential.CredentialId);
            Player player = world.OwnerOf(right);
            right.WrongTries = 0;
            player.Save(right);
            long id = World.IdOf(deviceKey);
            return new Reply().With("refreshToken", player.Trust(world.Find<Device>(id) ?? new Device { DeviceId = id }));
        });
    }

    private static void EndTrust(Player player, IEnumerable<Device> devices)
    {
        foreach (Device device in devices)
        {
            device.RefreshId = 0;
            player.Save(device);
        }
    }

    private static void ExpectStrong(string password)
    {
        if (password.Trim().Length is < Registration.ShortestPassword or > (int)TextLimit.Password)
            throw new Refusal("A password has at least {0} letters.", Registration.ShortestPassword);
    }

    private static void ExpectFree(Player player, string email)
    {
        if (player.Get<OvUser>().Email.Length > 0) throw new Refusal("Your account has a mail address already.");
        if (player.World.Find<Credential>(Credential.IdOf(email)) != null) throw new Refusal("Another account has this mail address.");
    }
}
