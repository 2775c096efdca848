namespace Orvane.Game.Settings.Controls;

/// <summary>Which keys do what.</summary>
public sealed class OvsKeyBindings : SingletonManager<OvsKeyBindings>;
