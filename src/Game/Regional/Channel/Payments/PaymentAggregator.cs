namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>Takes payments from an account that the player has elsewhere.</summary>
public interface PaymentAggregator
{
    /// <summary>The payment channel knows whose account it is.</summary>
    bool IsLoggedIn { get; }

    /// <summary>The action runs when the player has signed in there.</summary>
    void Login(string loginMethod, Action<SDKLogin> loggedIn);

    /// <summary>The action hears once whether the player has paid.</summary>
    void Pay(PaymentDetails payment, Action<bool> ended);
}
