namespace Orvane.Game.Settings.Options;

/// <summary>
/// The answer is the name of a language, such as "German". To talk, any will do; to read the game, only those that have texts.
/// </summary>
public sealed record LanguageQuestion(Action<string> onLanguageSelected, bool IsForTalk = false);
