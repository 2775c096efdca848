using System.Collections.ObjectModel;
using System.Xml;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Crew;

public sealed partial class CharacterManager
{
    public List<CharacterDesignAction> GetCharacterDesignActionsByCharacterDesignId(int characterDesignId) =>
        [.. designActions.Rows.Where(action => action.CharacterDesignId == characterDesignId)
            .OrderBy(action => action.CharacterDesignActionIndex)];

    /// <summary>The player's ship has fewer crew members of that very design than the maximum.</summary>
    public bool CanPurchaseCharacter(int characterDesignId, int maxQuantity) =>
        My.ShipIfAny is { } ship && PurchaseLimits.AllowCharacter(ship, characterDesignId, maxQuantity);

    public void ReadFromContainer(CharacterDesignContainer container) => designs.Take(container);
    public void ReadFromContainer(CharacterDesignActionContainer container) => designActions.Take(container);
    public void ReadFromContainer(DrawDesignContainer container) => draws.Take(container);
    public void LoadCharacterDesigns(Action<Outcome>? del) => designs.Load(del);
    public void LoadCharacterDesignActions(Action<Outcome>? del) => designActions.Load(del);
    public void DownloadCharacterDesignActions(Action<Outcome>? del) => designActions.Download(del);
    public void LoadDrawDesigns(Action<Outcome>? del) => draws.Load(del);
    public void ParseCharacterDesigns(string xml) => designs.Parse(xml);
    public void ParseCharacterDesign(string xml) => designs.ParseRow(xml);
    public void ParseCharacterDesignActions(string xml) => designActions.Parse(xml);
    public void ParseCharacterDesignAction(string xml) => designActions.ParseRow(xml);
    public void ParseDrawDesigns(string xml) => draws.Parse(xml);
    public void ParseDrawDesign(string xml) => draws.ParseRow(xml);

    public int GetXPRequired(int level, Rarity rarity) => CrewLevels.ExperienceFor(level, rarity);

    /// <summary>Makes somebody who joins a ship in the middle of a battle.</summary>
    public CharacterBattleEntity CreateBattleCharacter(ShipEntity shipEntity, RoomEntity? roomEntity, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del)
    {
        CharacterBattleEntity member = new();
        SetUpFigure(member, shipEntity, roomEntity, ovCharacter, shipEntity.Figure?.characterLayer, del);
        return member;
    }

    /// <summary>Shows a crew member with their gear, only to be looked at.</summary>
    public CharacterUIEntity CreateItemStandardCrew(SceneObject parent, OvCharacter ovCharacter, bool showsStats = false)
    {
        CharacterUIEntity member = CreateNonStandardCrew(parent, ovCharacter, showsStats: showsStats);
        member.Figure?.SetControlState(false);
        return member;
    }

    public OvCharacterAction? ParseCharacterAction(string xml) => OvObject.Deserialize<OvCharacterAction>(xml);

    /// <summary>For the regional edition, which has no use for the crew's orders.</summary>
    public List<T> ChinaParseCharacters<T>(string xml) where T : OvCharacter, new() => CharacterCollection<T>.LoadFromText(xml).characters;

    /// <summary>Members of equal ids keep their order.</summary>
    public static ObservableCollection<T> SortCharactersByID<T>(ObservableCollection<T> characterList) where T : OvCharacter =>
        [.. characterList.OrderBy(static member => member.CharacterId)];

    /// <summary>
    /// Reads everybody whose element has that name, wherever it stands, and stores
    /// nobody. Of a text that breaks off, those before the break come with the error.
    /// </summary>
    public void ReadCharacterXML(Action<Outcome<Stack<OvMainCharacter>>>? del, OvsWebRequest webRequest, string name)
    {
        List<OvMainCharacter> crew = [];
        OvServerMessage? fault = null;
        try
        {
            new ReplyScanner().On(name, xml => crew.Add(ParseCharacter<OvMainCharacter>(xml))).Scan(webRequest.xmlText);
        }
        catch (Exception error) when (error is XmlException or WireException)
        {
            GameRun.Current.Log.Error(error);
            fault = new("XML Parse Error".Translate());
        }
        del?.Invoke(new(new(Enumerable.Reverse(crew)), fault));
    }

    public List<T> ParseCharacters<T>(string xml) where T : OvCharacter, new()
    {
        List<T> crew = CharacterCollection<T>.LoadFromText(xml).characters;
        foreach (T member in crew) member.InitializeCharacter();
        return crew;
    }

    /// <summary>Reads the crew of a ship, and the items that came with it. The stack begins with the first one.</summary>
    public void ReadCharacters(OvShip ship, Action<Outcome<Stack<OvMainCharacter>>>? del, OvsWebRequest webRequest, string name)
    {
        List<OvMainCharacter> crew = [];
        OvServerMessage? fault;
        try
        {
            fault = new ReplyScanner().Scan(webRequest.xmlText);
            if (fault == null)
                new ReplyScanner().On<OvMainItem>(item => ship.AddItemToShip(item))
                    .On(name, xml => crew.AddRange(ParseCharacters<OvMainCharacter>(xml))).Scan(webRequest.xmlText);
        }
        catch (Exception error) when (error is XmlException or WireException)
        {
            GameRun.Current.Log.Error(error);
            fault = new("XML Parse Error. Please check your Internet connection.".Translate());
        }
        foreach (OvMainCharacter member in crew) charactersDict[member.CharacterId] = member;
        del?.Invoke(fault == null ? new Outcome<Stack<OvMainCharacter>>(new(Enumerable.Reverse(crew))) : fault);
    }

    /// <summary>Reads the player's crew as the last download has left it on this computer.</summary>
    public void LoadCharacters(Action<Outcome<Stack<OvMainCharacter>>>? del) =>
        LoadXML("Characters", file => ReadCharacters(My.Ship, del, file ?? new() { xmlText = "" }, "Characters"));

    /// <summary>Reads a crew member and puts their orders in order. Nothing is stored.</summary>
    public T ParseCharacter<T>(string xml) where T : OvCharacter, new()
    {
        T member = OvObject.Deserialize<T>(xml) ?? throw new WireException("An empty text is no crew member.");
        member.InitializeCharacter();
        return member;
    }

    public void DownloadDrawDesigns(Action<Outcome>? del) => draws.Download(del);

    /// <summary>Takes over what the server tells of somebody who is already aboard.</summary>
    public void UpdateCharacter(CharacterEntity oldCharacter, OvCharacter newCharacter)
    {
        if (oldCharacter.Character is not { } member) return;
        member.CopyFrom(newCharacter, nameof(OvCharacter.RoomId));
        member.InitializeCharacter();
    }
}
