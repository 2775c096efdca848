namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Whom the game knows already, and what happens when it is somebody else.</summary>
public sealed record Greeting(string PhoneNumber, Action SwitchAccount)
{
    /// <summary>Enough of the number to know it by.</summary>
    public string Name => PhoneNumber.Length > 7 ? $"{PhoneNumber[..3]}****{PhoneNumber[7..]}" : "****";
}
