namespace Orvane.LocalServer;

/// <summary>An installation of the game. It belongs to the player whom it signs in.</summary>
public sealed class Device : OvObject
{
    /// <summary>Made from the device's key, see <see cref="World.IdOf"/>.</summary>
    [Wire] public long DeviceId { get; set; }

    /// <summary>
    /// Made from the refresh token that it was given: without that, a careful player's device has to ask for the password.
    /// </summary>
    [Wire] public long RefreshId { get; set; }

    /// <summary>When it was given the token.</summary>
    [Wire] public DateTime TrustDate { get; set; }
}
