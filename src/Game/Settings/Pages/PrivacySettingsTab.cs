namespace Orvane.Game.Settings.Pages;

/// <summary>What the game keeps about the player. It is all in the template.</summary>
public sealed class PrivacySettingsTab : SerializableSettingTab;
