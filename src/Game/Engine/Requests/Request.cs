using System.Globalization;
using System.Text;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// What is asked of the game server. A request is one short method of the manager whose subject it is: what it sends, who
/// hears of the end, what the reply brings. All else is done for it.
/// <code>
/// public void RushShipUpgrade(int shipId, Action&lt;Outcome&gt;? endAction) =>
///     Send(Request.Post("/ShipService/SpeedUpShipUpgradeUsingCredits2").With("shipId", shipId).Authorized(), endAction);
///
/// public void SpeedUpExploring(int userStarSystemId, Action&lt;Outcome&gt;? endAction) =>
///     Send(Request.Post("/GalaxyService/SpeedUpExploring").With("userStarSystemId", userStarSystemId)
///         .Signed("userStarSystemId clientDateTime accessToken key"), endAction);
///
/// public void DownloadAllianceDonatedCharacters(Action&lt;Outcome&lt;List&lt;OvMainCharacter&gt;&gt;&gt;? del,
///     int allianceId, int skip, int take) =>
///     Send(Request.Get("/AllianceService/ListCharactersGivenInAlliance").With("allianceId", allianceId).With("skip", skip)
///         .With("take", take).Authorized().ForThisShip("/WebApi/AllianceService/ListCharactersGivenInAlliance"),
///         del, static reply => reply.All&lt;OvMainCharacter&gt;());
/// </code>
/// <para><b>What it sends.</b> Values go along in their order, those of a <see cref="Post"/> as a form too. A request of somebody
/// who is signed in ends with <see cref="Authorized"/>, one with the time has <see cref="Timed"/> before it, one with a checksum
/// has <see cref="Signed"/> alone. The text after Signed is that of the server's answer:
/// <c>[Serves("/GalaxyService/SpeedUpExploring", Checksum = "userStarSystemId clientDateTime accessToken key")]</c>.</para>
/// <para><b>Who hears of the end.</b> Every request ends in one <see cref="Outcome"/>, or <see cref="Outcome{T}"/> when it brings
/// something, on the main thread. A refusal in the server's own words, a time-out and a broken reply are all its Error:
/// <code>
/// RewardManager.Instance.AddRiduDiv(1, AlertController.ShowFailure);
/// CharacterManager.Instance.BlendCharacter(Subject.RoomId, member.CharacterId, this.WaitThen(() => Dismiss(member)));
/// CharacterManager.Instance.DeleteCharacter(member.CharacterId, this.WhileHere(ended => SetGrey(ended.Succeeded)));
/// GalaxyManager.Instance.CollectMarker(id, this.WhileHere&lt;List&lt;OvSystemMarker&gt;&gt;(ended => Show(ended.Value)));
/// </code>
/// WaitThen is for what the player waits for, WhileHere for screens that may be gone by then; where something is brought, both want its
/// type. What the player sees already ends with
/// <c>ReloadAfter</c>, which starts the game anew after a refusal. Nobody has to think of a lost connection: whatever is asked in the
/// player's name is an <see cref="Errand"/>, sent until there is an answer and done once. What only the game knows, and the server has
/// to hear even if the game ends before that, is kept by <see cref="Unheard"/>.</para>
/// <para><b>What the answer changes</b> needs no line: it is in the game before anybody hears of the end, so nobody counts it by
/// themselves. Only while more is asked for, the game may be ahead of it: then it comes when nothing is under way any more, but for the
/// items, the crew and the research that the request names.</para>
/// <para><b>What the reply brings.</b> The last argument reads what somebody wants to show of the reply, while the game is still as it
/// was before. What it returns is the outcome's Value; a success that brings nothing is an error. Lists of what the player has are
/// kept by <see cref="Reply.Keep"/>.</para>
/// <para><b>The rest.</b> The regional services that answer in JSON begin with <see cref="Json"/>. What concerns the ship
/// that the player is aboard ends with ForThisShip and its path in the league, where it is another one. Tests let the bench
/// <c>Settle</c> and look at both sides; see AccountRequestTests.</para>
/// </summary>
public sealed class Request
{
    private readonly List<(string Key, string Value, string KeyInForm)> values = [];
    private string path, bodyType = "application/json";
    private bool isPassing, isTwofold;

    private Request(string path, bool isPost, bool isJson = false)
    {
        this.path = path;
        IsPost = isPost;
        IsJson = isJson;
    }

    /// <summary>What players read when the reply is broken.</summary>
    internal string ParseFault { get; private set; } = SimpleManager.ParseFault;

    internal bool IsPost { get; }
    internal bool IsJson { get; }
    internal string? Body { get; private set; }
    internal int Seconds { get; private set; } = 60;
    internal bool IsSecure { get; private set; }
    internal bool IsSingle { get; private set; }
    internal object? Thing { get; private set; }
    internal bool TellsStatus { get; private set; }

    /// <summary>May change something of the player's, whatever its path says, so it has to be known what has become of it.</summary>
    internal bool IsErrand => !isPassing && values.Exists(static value => value.Key == "accessToken");

    private static string Token => GameHooks.Current.AccessToken;

    /// <summary>Path and query, without the server. What is posted to a regional service stands in its form alone.</summary>
    internal string Address => path + (values.Count == 0 || (IsJson && IsPost && !isTwofold) ? ""
        : (path.Contains('?') ? '&' : '?') + string.Join('&', values.Select(value => $"{value.Key}={Uri.EscapeDataString(value.Value)}")));

    /// <summary>A request that only looks, although its reply may change the game.</summary>
    public static Request Get(string path) => new(path, isPost: false);

    /// <summary>Changes something on the server.</summary>
    public static Request Post(string path) => new(path, isPost: true);

    /// <summary>One of the regional services. Its reply is read by <see cref="Reply.Text"/> alone.</summary>
    public static Request Json(string path) => new(path, isPost: false, isJson: true);

    /// <summary>A request to a regional service that changes something.</summary>
    public static Request JsonPost(string path) => new(path, isPost: true, isJson: true);

    /// <summary>
    /// A number, a text as the player typed it, a date, a flag, or the
    /// name of an enumeration's member; cast that to int for its number.
    /// </summary>
    /// <param name="inForm">Its name there, where the query has another.</param>
    public Request With(string name, object? value, string? inForm = null)
    {
        values.Add((name, value switch
        {
            DateTime time => $"{time:s}",
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            _ => value?.ToString() ?? "",
        }, inForm ?? name));
        return this;
    }

    /// <summary>A whole contract in place of a form.</summary>
    public Request With(Jsonable contract)
    {
        Body = contract.ToJson();
        return this;
    }

    /// <summary>What a store gave out for a purchase, in place of a form.</summary>
    public Request WithReceipt(string receipt)
    {
        Body = receipt;
        bodyType = "text/xml";
        return this;
    }

    /// <summary>The number with which a request shows that it comes from this session. Few services know the newer one.</summary>
    public static int ChecksumAt(DateTime time, bool knowsNewScheme = false) => unchecked(Checksums.OfTime(time)
        + Checksums.OfToken(Token, Configuration.Deployment.Keys, knowsNewScheme && FeatureManager.useNewChecksum));

    /// <summary>Adds the token of a player who has signed in.</summary>
    public Request Authorized() => With("accessToken", Token);

    /// <summary>Tells the server's time as this game knows it.</summary>
    public Request Timed() => With("clientDateTime", SharedManager.Instance.CurrentTime());

    /// <summary>Time, the number that is made of it and the token, and the token.</summary>
    public Request Signed(bool knowsNewScheme = false)
    {
        DateTime time = SharedManager.Instance.CurrentTime();
        return With("clientDateTime", time).With("checksum", ChecksumAt(time, knowsNewScheme)).Authorized();
    }

    /// <summary>
    /// Time, checksum and token. The recipe names the values that the checksum is made of, in their order: "clientDateTime roomId
    /// accessToken key", where "key" is the one shared with the server. Some services never learned the new scheme.
    /// </summary>
    public Request Signed(string recipe, bool knowsNewScheme = true) => Timed().Sealed(recipe, knowsNewScheme);

    /// <summary>Signs a request that has a time of its own.</summary>
    public Request Sealed(string recipe, bool knowsNewScheme = true) =>
        With("checksum", string.Concat(recipe.Split(' ').Select(name => name switch
        {
            "key" => Configuration.Instance.ChecksumKey,
            "accessToken" => Token,
            // The server knows it by the token.
            "userId" => $"{GameHooks.Current.User.Id}",
            _ => values.Last(value => value.Key == name).Value,
        })).TarnwickEncryptString(knowsNewScheme && FeatureManager.useNewChecksum)).Authorized();

    /// <summary>About the ship that the player has in a game of the regional league. Only the query tells so, not the form.</summary>
    /// <param name="twin">The path for it, where the same is asked about the ship at home.</param>
    public Request InLeague(ChinaLeagueGameType game, string? twin = null)
    {
        path = $"{twin ?? path}?gameTypeInt={(int)game}";
        return this;
    }

    /// <summary>A regional service that also reads its form's values in the address.</summary>
    public Request Twofold()
    {
        isTwofold = true;
        return this;
    }

    /// <summary>Sends over an encrypted connection, for secrets and purchases.</summary>
    public Request Secure()
    {
        IsSecure = true;
        return this;
    }

    /// <summary>How long the server may take to answer; usually a minute.</summary>
    public Request Within(int seconds)
    {
        Seconds = seconds;
        return this;
    }

    /// <summary>Other words for a broken reply.</summary>
    public Request WhenBroken(string parseFault)
    {
        ParseFault = parseFault;
        return this;
    }

    /// <summary>Not sent while another one is under way; then nobody hears of it.</summary>
    public Request Once()
    {
        IsSingle = true;
        return this;
    }

    /// <summary>
    /// What can be asked once only, such as a reward: until the game has what came of it, screens know it by
    /// <see cref="Errand.IsAbout"/>, and their button waits.
    /// </summary>
    public Request About(object? thing)
    {
        Thing = thing;
        return this;
    }

    /// <summary>Without an answer, the message holds the status, too; 0 when the server wasn't reached.</summary>
    public Request TellingStatus()
    {
        TellsStatus = true;
        return this;
    }

    /// <summary>Worth nothing later, so without an answer it isn't sent again.</summary>
    public Request Passing()
    {
        isPassing = true;
        return this;
    }

    /// <summary>One of its values is the number of that thing, or a list with it: "itemId", "characterId2".</summary>
    internal bool Names(string kind, string id) => values.Exists(value =>
        value.Key.Contains($"{kind}Id", StringComparison.OrdinalIgnoreCase) && value.Value.Split(',').Contains(id));

    internal Dictionary<string, string>? Form()
    {
        if (!IsPost) return null;
        Dictionary<string, string> form = [];
        foreach ((_, string value, string name) in values) form[name] = value;
        return form;
    }

    /// <summary>Puts the contract into the message.</summary>
    internal void Fill(HttpRequestMessage message)
    {
        if (Body == null) return;
        message.Method = HttpMethod.Post;
        message.Content = new StringContent(Body, Encoding.UTF8, bodyType);
    }
}
