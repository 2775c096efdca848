using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>
/// The region's operator: accounts that are phone numbers, and the law's question who plays. Some stores have pages of their own,
/// which say the same.
/// </summary>
internal static class OperatorAnswers
{
    public const string ToSignIn = "Your code to sign in is {0}. It is good for {1} minutes.", WrongCode = "This code is wrong or too old.";

    private const string IsElsewhere = "Your code is on its way to the device you last played on. "
        + "If it doesn't come, ask whoever runs the server: they can read it, too.",
        WrongPassword = "Name or password is wrong. Please try again.",
        IsTaken = "Somebody has this name or address already.";
    private const int FullAge = 18, LongestPassword = 128;

    /// <summary>
    /// No phone rings here, and a game that isn't signed in yet hears nothing: the letter goes with the answer, unless the account is
    /// somebody's who plays on another device.
    /// </summary>
    [Serves("/sdk/sms/getCode2.php", Anonymous = true)]
    private static object SendCode(World world, string phone, string time, string sign, string di = "")
    {
        Expect(sign, WordsOf(world).Code, phone, time);
        if (!Registration.IsPhoneNumber(phone)) throw new Refusal("This is no phone number.");
        bool isOwn = ChannelAccount.HolderOf(world, phone)?.All<Device>().Exists(device => device.DeviceId == World.IdOf(di)) != false;
        string letter = OneTimeCode.Send(world, phone, ToSignIn, isOwn);
        return isOwn ? new { Code = OperatorCodes.Yes, Letter = letter } : No(world, IsElsewhere);
    }

    [Serves("/sdk/login/login4SMS2.php", Anonymous = true)]
    [Serves("/sdk/login/login4SMS-tap.php", Anonymous = true)]
    private static object SignInByCode(World world, string phone, string time, string code, string sign)
    {
        Expect(sign, WordsOf(world).SignInByCode, phone, time, code);
        ChannelAccount account = PhoneAccount(world, phone);
        if (!OneTimeCode.Use(world, phone, ToSignIn, code, isKept: !account.IsNamed)) return No(world, WrongCode);
        // Somebody may have taken the number for a name.
        account.HasPhone = true;
        return account.Admit(world);
    }

    [Serves("/sdk/login/login4Password.php", Anonymous = true)]
    [Serves("/sdk/login/login4Password-tap.php", Anonymous = true)]
    private static object SignInByPassword(World world, string phone, string time, string password, string sign)
    {
        Expect(sign, WordsOf(world).SignInByPassword, phone, time, password);
        return ChannelAccount.Of(world, phone) is { Hash.Length: > 0 } account ? TrySignIn(world, account, password)
            : new { Code = OperatorCodes.Passwordless, Msg = world.Say("This number has no password yet. Please set one.") };
    }

    /// <summary>Sets a new password, or the first one.</summary>
    [Serves("/sdk/login/forgetPassword.php", Anonymous = true)]
    [Serves("/sdk/login/forgetPassword-tap.php", Anonymous = true)]
    private static object SetPassword(World world, string phone, string time, string code, string password, string sign, string di = "")
    {
        Expect(sign, WordsOf(world).NewPassword, phone, time, code, password);
        ExpectShort(password);
        if (!OneTimeCode.Use(world, phone, ToSignIn, code, isKept: true)) return No(world, WrongCode);
        return world.Later(() => PasswordLock.Digest(DigestOf(password), world.Options.PasswordRounds), (world, digest) =>
        {
            if (!OneTimeCode.Use(world, phone, ToSignIn, code)) return No(world, WrongCode);
            ChannelAccount account = PhoneAccount(world, phone);
            (account.Salt, account.Hash) = digest;
            account.WrongTries = 0;
            account.PasswordDeviceId = World.IdOf(di);
            // Whoever came in with the last one has to know this one, too.
            ChannelAccount.HolderOf(world, phone)?.All<Device>().ForEach(world.Delete);
            return account.Admit(world);
        });
    }

    /// <summary>The game remembers somebody, by their phone or by what the store calls them.</summary>
    [Serves("/sdk/login/login4Token.php", Anonymous = true)]
    [Serves("/sdk/login/login4Token-tap.php", Anonymous = true)]
    private static object Renew(World world, string app, string serverId, string time, string phone, string token, string sign)
    {
        Expect(sign, WordsOf(world).Renewal, app, serverId, time, phone, token);
        return ChannelAccount.Of(world, phone) is { } account && account.TokenId == World.IdOf(token)
            ? account.Admit(world) : No(world, "You have been signed out. Please ask for a new code.");
    }

    /// <summary>Only the store knows the id that it gives somebody, so whoever has it comes from there.</summary>
    [Serves("/sdk/login/login4TapTap.php", Anonymous = true)]
    private static object SignInByStore(World world, string openId, string time, string username, string sign)
    {
        Expect(sign, WordsOf(world).SignInByStore, openId, username, time);
        return ChannelAccount.Of(world, openId) is { IsOfStore: true } account
            ? account.Admit(world) : throw new Refusal("The store knows nobody of that name.");
    }

    /// <summary>Registers players of builds that have names in the place of phones. The mail address leads to the same account.</summary>
    [Serves("/sdk/login/register.php", Anonymous = true)]
    private static object Register(World world, string username, string email, string pwd)
    {
        ExpectShort(pwd.Trim());
        string name = username.Trim();
        string address = email.Trim().ToLowerInvariant();
        if (name.Length == 0 || !Registration.IsMailAddress(address) || name.Contains('@'))
            return No(world, "An account needs a name and a mail address.");
        if (ChannelAccount.Of(world, name) != null || ChannelAccount.Of(world, address) != null) return No(world, IsTaken);
        return world.Later(() => PasswordLock.Digest(pwd, world.Options.PasswordRounds), (world, digest) =>
        {
            if (ChannelAccount.Of(world, name) != null || ChannelAccount.Of(world, address) != null) return No(world, IsTaken);
            ChannelAccount account = new() { ChannelAccountId = World.IdOf(name), Salt = digest.Salt, Hash = digest.Hash, IsNamed = true };
            world.Save(new ChannelAccount { ChannelAccountId = World.IdOf(address), SameAsId = account.ChannelAccountId });
            return account.Admit(world);
        });
    }

    [Serves("/sdk/login/login4PC.php", Anonymous = true)]
    private static object SignInByName(World world, string account, string pwd) =>
        ChannelAccount.Of(world, account.Contains('@') ? account.Trim().ToLowerInvariant() : account.Trim()) is { } known
            ? TrySignIn(world, known, pwd)
            : world.Later(() => new ChannelAccount().Accepts(pwd, world.Options.PasswordRounds),
                static (world, _) => No(world, WrongPassword));

    /// <summary>Checks that the player is old enough. Nothing else of it is kept.</summary>
    [Serves("/sdk/fcm/realname.php", Anonymous = true)]
    [Serves("/sdk/fcm/realname-tap.php", Anonymous = true)]
    private static object CheckName(World world, string phone, string time, string realname, string idcard, string sign)
    {
        Expect(sign, WordsOf(world).NameCheck, phone, time, realname, idcard);
        if (ChannelAccount.Of(world, phone) is not { } account || account.IsNamed || account.NamingEndDate < world.CurrentTime)
            return new { Code = OperatorCodes.SignedOut, Msg = world.Say("Please sign in again.") };
        if (realname.Trim().Length == 0 || Registration.BirthOf(idcard) is not { } birth)
            throw new Refusal("There is no such card: from the seventh digit on it tells your day of birth, such as 19900131.");
        if (birth.AddYears(FullAge) > world.CurrentTime) throw new Refusal("Come back when you are 18. The stars will wait, all but one.");
        account.IsNamed = true;
        return account.Admit(world);
    }

    /// <summary>The signed text is what the game and the operator both know, and nobody between them.</summary>
    public static void Expect(string sign, params ReadOnlySpan<string> parts)
    {
        if (sign != Checksums.Md5Sum(string.Concat(parts))) throw new Refusal(Answer.Damaged);
    }

    public static OperatorWords WordsOf(World world) => world.Options.OperatorWords;

    private static ChannelAccount PhoneAccount(World world, string phone) =>
        ChannelAccount.Of(world, phone) ?? new() { ChannelAccountId = World.IdOf(phone), HasPhone = true };

    private static object TrySignIn(World world, ChannelAccount account, string password)
    {
        ExpectShort(password);
        if (account.MustWait(world.CurrentTime)) return No(world, "Too many wrong tries. Please wait a little.");
        account.CountTry(world.CurrentTime);
        world.Save(account);
        int rounds = world.Options.PasswordRounds;
        return world.Later(IsRight, (world, isRight) =>
        {
            if (!isRight) return No(world, WrongPassword);
            ChannelAccount right = world.Get<ChannelAccount>(account.ChannelAccountId);
            right.WrongTries = 0;
            return right.Admit(world);
        });

        // A phone's is stored as its digest, but some older ones as they were typed.
        bool IsRight() => account.Accepts(password, rounds) || account.HasPhone && account.Accepts(DigestOf(password), rounds);
    }

    /// <summary>
    /// The games of some stores send a phone's password as it was typed, all others its digest, which has more letters than can be typed.
    /// </summary>
    private static string DigestOf(string password) => password.Length == 2 * SHA256.HashSizeInBytes
        ? password : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(password)));

    private static void ExpectShort(string password)
    {
        if (password.Length is 0 or > LongestPassword) throw new Refusal("This password is too long, or none.");
    }

    /// <summary>All is well, and this is what there is to say.</summary>
    public static object Tell(object message) => new { Code = OperatorCodes.Yes, Msg = message };

    /// <summary>Unlike a refusal it keeps what the answer did: a wrong password counts.</summary>
    public static object No(World world, string reason) => new { Code = OperatorCodes.No, Msg = world.Say(reason) };
}
