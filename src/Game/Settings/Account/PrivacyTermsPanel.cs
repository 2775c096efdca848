namespace Orvane.Game.Settings.Account;

/// <summary>The agreement that players of the regional edition see first.</summary>
public sealed class PrivacyTermsPanel : Component;
