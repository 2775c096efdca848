namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>What the tab of an activity opens.</summary>
/// <param name="Template">Shows the activity.</param>
/// <param name="Fetch">Asks first how the player stands; none where that is known anyway.</param>
/// <param name="IsKnown">Where others change nothing, it is asked once.</param>
/// <param name="Background">The picture behind it, within the regional ones.</param>
public sealed record ActivityPage(string Template, Action<Action<bool>>? Fetch = null, Func<bool>? IsKnown = null, string Background = "");
