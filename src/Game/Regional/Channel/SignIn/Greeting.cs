namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Whom the game knows already, and what happens when it is somebody else.</summary>
public sealed record Greeting(string Name, Action SwitchAccount)
{
    private const string Hidden = "****";

    /// <summary>Enough of the number to know it by.</summary>
    public static string OfPhone(string number) => number.Length > 7 ? $"{number[..3]}{Hidden}{number[7..]}" : Hidden;

    public static string OfStore(string name) => (name.Length == 0 ? "TapTap " : name[..Math.Min(4, name.Length)]) + Hidden;
}
