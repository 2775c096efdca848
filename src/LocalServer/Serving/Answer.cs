using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Xml;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Json;

namespace Orvane.LocalServer;

/// <summary>A method marked with <see cref="ServesAttribute"/>, ready to be called. Made when its path is first asked for.</summary>
internal sealed class Answer
{
    public const string Damaged = "The request was damaged on its way. Please try again.";

    /// <summary>How long a request may take to the server. Games send again what found no connection.</summary>
    private static readonly TimeSpan longestWay = TimeSpan.FromMinutes(10);

    private readonly ServesAttribute mark;
    private readonly MethodInvoker method;
    private readonly Func<Request, World, object?>[] arguments;
    private readonly bool takesUserId, isJson;
    private readonly Type? contract;
    private readonly string root;

    public Answer(ServesAttribute mark, MethodInfo method)
    {
        this.mark = mark;
        this.method = MethodInvoker.Create(method);
        ParameterInfo[] parameters = method.GetParameters();
        arguments = [.. parameters.Select(Argument)];
        contract = parameters.FirstOrDefault(parameter => parameter.ParameterType.IsAssignableTo(typeof(Jsonable)))?.ParameterType;
        takesUserId = parameters.Any(parameter => parameter.Name == "userId");
        root = mark.Root ?? RootOf(mark.Path);
        isJson = method.ReturnType != typeof(Reply);
    }

    /// <summary>The last word of the path without its version: "UseItem" for "/ItemService/UseItem3".</summary>
    public static string RootOf(string path)
    {
        string word = path[(path.LastIndexOf('/') + 1)..].TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        return word == "" ? "Reply" : XmlConvert.EncodeLocalName(word);
    }

    /// <summary>The reply as text, or the work for which it has to wait.</summary>
    public (string Text, SlowWork? Awaited) Give(Request request, World world) => ForAsker(request, world, () =>
    {
        if (IsLate(request, world.CurrentTime)) throw new Refusal("The request came too late. Please start the game anew.");
        object?[] values = [.. arguments.Select(argument => argument(request, world))];
        return method.Invoke(null, values.AsSpan());
    });

    /// <summary>Goes on after that work.</summary>
    public (string Text, SlowWork? Awaited) GoOn(Request request, World world, SlowWork awaited, object? result) =>
        ForAsker(request, world, () =>
        {
            world.Begun = awaited.Begun;
            return awaited.Book(world, result);
        });

    /// <summary>A refusal in the form in which the path's clients expect it.</summary>
    public string Refuse(Refusal refusal)
    {
        if (!isJson) return Reply.Refuse(refusal, root);
        int code = Math.Max((int)refusal.Code, 1);
        return JsonSerializer.Serialize(new { Code = 0, Msg = refusal.Message, errorCode = code, errorMessage = refusal.Message },
            GameJson.Options);
    }

    /// <summary>Refuses a request whose checksum is wrong. Clients use the older and the newer scheme.</summary>
    public void Verify(Request request, ChecksumKeys keys)
    {
        string sent = request["checksum"] ?? "";
        if (mark.ChecksItself || (sent == "" && mark.Checksum == null)) return;
        bool isRight = mark.Checksum is { } recipe ? IsRightText(recipe) : IsRightNumber();
        if (!isRight)
            throw new MisfitException(Damaged,
                $"(Its checksum isn't that of '{mark.Checksum ?? "token and time"}'.)");

        bool IsRightText(string recipe)
        {
            string text = string.Concat(recipe.Split(' ')
                .Select(name => name == "key" ? keys.Key : contract == null ? request[name] : InContract(name)));
            return Checksums.IsOfText(sent, text, keys);
        }

        // Dates and enumerations count as the client names them, not as JSON writes them.
        string InContract(string name) =>
            contract.GetProperty(name, BindingFlags.IgnoreCase | BindingFlags.Instance | BindingFlags.Public)!
                .GetValue(request.Read(contract)) switch
            {
                DateTime date => $"{date:s}",
                var value => $"{value}",
            };

        bool IsRightNumber()
        {
            string token = request["accessToken"] ?? "";
            if (!int.TryParse(sent, out int number) || TimeOf(request) is not { } time) return false;
            // Some clients read their clock once more for the checksum.
            int[] times = [Checksums.OfTime(time), Checksums.OfTime(time.AddSeconds(1))];
            return times.Contains(unchecked(number - Checksums.OfToken(token, keys, useNewChecksum: true)))
                || times.Contains(unchecked(number - Checksums.OfToken(token, keys, useNewChecksum: false)));
        }
    }

    /// <summary>Answers by the rules of the one who asks. Why they are refused they read in their language.</summary>
    private (string, SlowWork?) ForAsker(Request request, World world, Func<object?> answer)
    {
        try
        {
            using Player.Scope rules = OpenScope(request, world);
            if (world.AnswerTo(request.Number) is { } given) return (given, null);
            (string text, SlowWork? awaited) = Write(answer(), world);
            if (awaited == null) world.KeepAnswer(request.Number, text);
            return (text, awaited);
        }
        catch (OverflowException error)
        {
            // The sum may also be a wrong one of ours.
            world.Warn($"{request.Path}: {error}");
            throw new Refusal("Nobody can count that far.").In(world);
        }
        catch (Refusal refusal)
        {
            throw refusal.In(world);
        }
    }

    /// <summary>The rules are those of the one who asks from here on.</summary>
    private Player.Scope OpenScope(Request request, World world)
    {
        world.Language = request.Language;
        if (mark.Anonymous) return default;
        Player player = world.Asker = world.PlayerOf(request["accessToken"] ?? "");
        Helm.Check(player, mark.Path);
        if (mark.League) player = player.In(request["gameTypeInt"].ToNumber());
        else if (mark.Aboard is { } name) player = player.AboardWith(request[name].ToNumber());
        world.Asker = player;
        // An answer that asks for a user's id says itself whose it may be.
        if (!takesUserId && request["userId"] is { Length: > 0 } id && id != $"{player.Id}")
            throw new Refusal("You can only do this for yourself.");
        return player.Rules();
    }

    private (string, SlowWork?) Write(object? given, World world) => given switch
    {
        Reply { Awaited: { } work } => ("", Begin(work, world)),
        Reply reply => (reply.Write(root, world), null),
        string text => (text, null),
        object content => (AddChanges(JsonSerializer.Serialize(content, GameJson.Options), world), null),
        null => throw new InvalidOperationException("The answer is missing."),
    };

    /// <summary>What a JSON object's answer has changed stands in its last value, as it does in other replies.</summary>
    private string AddChanges(string json, World world)
    {
        // A socket's answers are short messages. Its game hears of changes as if somebody else had made them.
        if (mark.Path == Hub.NoticeSocket || world.Asker is not { } player || json is "{}" || !json.StartsWith('{')) return json;
        ChangeSpan span = world.ChangesFor(player);
        if (span.Since == span.Until) return json;
        string changes = new Reply().Write(nameof(Reply), world);
        return $"{json[..^1]},\"{ChangeSpan.Name}\":{JsonSerializer.Serialize(changes)}}}";
    }

    /// <summary>The reply will also bring what was changed until now.</summary>
    private static SlowWork Begin(SlowWork work, World world)
    {
        if (world.Asker is { } player) work.Begun = world.ChangesFor(player);
        return work;
    }

    private Func<Request, World, object?> Argument(ParameterInfo info)
    {
        if (info.ParameterType == mark.Subject?.GetType()) return (_, _) => mark.Subject;
        if (info.ParameterType == typeof(Player)) return static (_, world) => world.Asker;
        if (info.ParameterType == typeof(World)) return static (_, world) => world;
        return new Parameter(info).Read;
    }

    /// <summary>Only a checksum vouches for the time, and before somebody signs in, their clock goes by nobody's.</summary>
    private bool IsLate(Request request, DateTime now) => !mark.ChecksItself && !mark.Anonymous && request["checksum"] is { Length: > 0 }
        && TimeOf(request) is { } time && (time - now).Duration() > longestWay;

    private static DateTime? TimeOf(Request request) =>
        DateTime.TryParse(request["clientDateTime"], CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out DateTime time)
            ? time : null;
}
