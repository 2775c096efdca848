/*
 * Carries a translated text with its sentence and language keys; the strings start empty, so a
 * fresh record holds no nulls.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Server;

/// <summary>One sentence in one language.</summary>
public sealed class OvTranslation : OvObject
{
    [Wire] public int TranslationId { get; set; }
    [Wire] public TranslationType TranslationType { get; set; }
    [Wire] public string SentenceKey { get; set; } = "";
    [Wire] public string LanguageKey { get; set; } = "";
    [Wire] public string TranslatedValue { get; set; } = "";
}
