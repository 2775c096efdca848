namespace Orvane.Model.Records.World;

[Wire("Translations")]
public sealed class TranslationContainer : RecordContainer<TranslationContainer, OvTranslation>
{
    public List<OvTranslation> allTranslations => Records;
}
