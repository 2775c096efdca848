/*
 * Starts a server of its own with the argument true, fetches the Chinese texts from it as a client
 * would, and then reads the version of the texts from the settings.
 */
using System.Xml.Linq;

namespace Orvane.ServerTests;

public sealed class TranslationTests
{
    [Fact]
    public async Task The_regional_edition_gets_its_texts_and_learns_when_they_change()
    {
        await using OwnServer server = new(true);
        XElement reply = await server.Ask("/assets/ChinaTapTap/Files/zh-China.xml?version=1");
        Assert.Equal("Translations", reply.Name);
        Assert.Contains(reply.Elements("Translation"), text => (string?)text.Attribute("SentenceKey") == "daysSymbol" && (string?)text.Attribute("TranslatedValue") == "d");
        XElement setting = (await server.Ask("/SettingService/GetLatestVersion4?languageKey=en&deviceType=DeviceTypeAndroid")).Element("Setting")!;
        // The file was asked for as version 1, so only a higher number tells such a client of
        // newer texts.
        Assert.True((int)setting.Attribute("ClientTranslationVersion")! > 1);
    }
}
