/*
 * Collects OvTranslation records under the wire name Translations; allTranslations passes on the
 * inherited Records.
 */
namespace Orvane.Model.Records.Server;

[Wire("Translations")]
public sealed class TranslationContainer : RecordContainer<TranslationContainer, OvTranslation>
{
    public List<OvTranslation> allTranslations => Records;
}
