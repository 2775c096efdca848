/*
 * Checks which language players are answered in. Requests without a player go to an OwnServer as
 * plain addresses and carry their languageKey; a signed-in Player sets the language once and later
 * answers, letters and names have to follow it. The downloadable texts are a case of their own:
 * the regional edition gets a filled file, other languages get an empty one.
 */
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Social;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Engine;

public sealed class TranslationTests
{
    [Fact]
    public async Task The_regional_edition_gets_its_texts_and_learns_when_they_change()
    {
        // The argument makes this server the regional edition; the other tests here leave it out.
        await using OwnServer server = new(true);
        XElement reply = await server.Ask("/assets/ChinaTapTap/Files/zh-China.xml?version=1");
        Assert.Equal("Translations", reply.Name);
        Assert.Contains(reply.Elements("Translation"),
            text => (string?)text.Attribute("SentenceKey") == "daysSymbol" && (string?)text.Attribute("TranslatedValue") == "d");
        XElement setting = (await server.Ask("/SettingService/GetLatestVersion4?languageKey=en&deviceType=DeviceTypeAndroid"))
            .Element("Setting")!;
        // The file above was asked for with version 1, so a game that has 1 learns only from a
        // higher number that there is something newer.
        Assert.True((int)setting.Attribute("ClientTranslationVersion")! > 1);
    }

    [Theory]
    [InlineData("de")]
    [InlineData("zh-CN")]
    public async Task For_other_languages_there_is_nothing_newer_than_what_came_with_the_game(string language)
    {
        await using OwnServer server = new();
        XElement reply = await server.Ask($"/assets/Production/Files/{language}.xml?version=1");
        Assert.Equal("Translations", reply.Name);
        // Nothing new is still a proper reply: the root element is there, only without entries.
        Assert.Empty(reply.Elements());
    }

    [Fact]
    public void Refusals_and_letters_are_in_the_player_s_language()
    {
        Player player = Player.AtHome();
        player.Ask("/UserService/UpdateUserLanguageKey", ("languageKey", "de"));
        Assert.Equal("Dieser Captain ist weg.", player.Ask("/ShipService/InspectShip2", ("userId", 9999)).Refusal());
        // The sentence goes in in English and is stored in German, with the name of the card
        // translated inside it as well.
        Assert.Equal("Rubbellos mit Treffer.", player.See(static own =>
        {
            Inbox.Tell(own, $"Your {"Maybe Card"} has won.");
            return own.All<OvMessage>()[^1].MessageString;
        }));
        // 25 letters are one more than allowed, and the limit of 24 has to turn up in the
        // translated text.
        Assert.Equal("Ein Name hat bis zu 24 Zeichen. Bitte wähl einen kürzeren.",
            player.Ask("/WebApi/UserService/ChangeUserName", ("userName", new string('a', 25))).Refusal());
    }

    /// <summary>
    /// Nobody is signed in here, so the languageKey in the address is all that the server can go
    /// by.
    /// </summary>
    [Theory]
    [InlineData("/UserService/SetPassword?email=x&code=1&password=x", "Ein Passwort hat mindestens 5 Zeichen.")]
    [InlineData("/UserService/UserKeyPasswordAuthorize?deviceKey=x&password=x", "Adresse oder Passwort stimmt nicht. Bitte versuch es noch einmal.")]
    public async Task Before_they_sign_in_players_are_refused_in_the_language_of_their_game(string request, string refusal)
    {
        await using OwnServer server = new();
        Assert.Equal(refusal, (await server.Ask($"{request}&languageKey=de")).Refusal());
    }

    [Fact]
    public void Neighbors_their_fleets_and_the_crew_change_their_names_with_the_language_but_not_whom_somebody_has_named()
    {
        Player player = Player.AtHome();
        OvMainCharacter[] crew = player.See(static own => own.All<OvMainCharacter>().ToArray());
        // Named before the language changes, since the point is that the change passes over this
        // one and not over the neighbors.
        player.Change<OvMainCharacter>(member => member.CharacterName = "Lou", crew[^1].CharacterId);
        player.Ask("/UserService/UpdateUserLanguageKey", ("languageKey", "de"));
        // The search word is part of the German name, so the search itself has to go by the chosen
        // language. Single also rules out a second match.
        XElement fleet = Assert.Single(player.Ask("/AllianceService/SearchAlliances", ("name", "leitern"), ("skip", 0), ("take", 9))
            .Elements("Alliance"));
        Assert.Equal("Geliehene Leitern", (string?)fleet.Attribute("AllianceName"));
        Assert.Contains("Hulm der Vorbereitete", player.Ask("/AllianceService/ListUsers2", ("allianceId", 2), ("skip", 0),
            ("take", 99)).ToString());
        Assert.Contains("Hulm der Vorbereitete",
            player.Ask("/UserService/SearchUsers", ("searchString", "vorbereitete"), ("languageKey", "de")).ToString());
        // Read from the record by id, because the name is what might have changed.
        Assert.Equal("Lou", player.Get<OvMainCharacter>(crew[^1].CharacterId).CharacterName);
    }

    [Fact]
    public async Task Things_keep_their_English_names_for_the_search()
    {
        await using OwnServer server = new();
        XElement ore = (await server.Ask("/ItemService/ListItemDesigns2?languageKey=de"))
            .Descendants("ItemDesign").Single(static item => (int)item.Attribute("ItemDesignId")! == 5);
        // Both names stand side by side in one reply: the shown one follows the language, the
        // other stays English.
        Assert.Equal(("Eisenerz", "Iron Ore"), ((string)ore.Attribute("ItemDesignName")!, (string)ore.Attribute("ItemDesignNameEN")!));
    }

    [Theory]
    [InlineData("/SettingService/GetLatestVersion4", "Setting", "LegendaryRulesText")]
    [InlineData("/LiveOpsService/GetTodayLiveOps2", "LiveOps", "News")]
    [InlineData("/LiveOpsService/GetTodayLiveOps2", "LiveOps", "TournamentNews")]
    public async Task Rules_and_news_are_told_in_the_language_that_is_asked_for(string path, string record, string text)
    {
        await using OwnServer server = new();
        // Only the difference is checked, so the texts can be reworded freely. If the attribute
        // were missing, both sides would be null and the test would fail too.
        Assert.NotEqual(await In("en"), await In("de"));

        async Task<string> In(string language) =>
            (string)(await server.Ask($"{path}?languageKey={language}&deviceType=DeviceTypeAndroid")).Element(record)!.Attribute(text)!;
    }
}
