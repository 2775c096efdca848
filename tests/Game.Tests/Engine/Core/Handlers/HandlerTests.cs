/*
 * Checks the completion handlers, which tie a callback to an owning scene object and stop calling
 * it once that owner is gone or the handler is invalidated. The tests invoke handlers directly and
 * count calls or collect what was heard. Some handlers also convert to an action on an Outcome, so
 * they can be passed where the newer style is expected. Destroying an owner is followed by a short
 * run of the bench before the effect is checked.
 */
using Orvane.Game.Engine.Core.Handlers;
using Orvane.Headless;
using Orvane.Model.Records.Server;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Engine.Core.Handlers;

public sealed class HandlerTests
{
    private readonly Bench bench = Benches.With();
    private int calls;

    public enum Case { Fresh, OwnerDestroyed, Invalidated, CalledTwice, CalledFromInside }

    [Theory]
    [InlineData(Case.Fresh, 1, CompletionHandler.State.Completed)]
    [InlineData(Case.OwnerDestroyed, 0, CompletionHandler.State.Invalidated)]
    [InlineData(Case.Invalidated, 0, CompletionHandler.State.Invalidated)]
    [InlineData(Case.CalledTwice, 1, CompletionHandler.State.Completed)]
    [InlineData(Case.CalledFromInside, 1, CompletionHandler.State.Completed)]
    public void A_callback_comes_at_most_once_and_never_to_a_destroyed_owner(Case when, int expected, CompletionHandler.State end)
    {
        SceneObject owner = bench.Stage.Create("panel");
        // Declared before it is made, so that the callback can refer to its own handler.
        OvsDownloadCompletionHandler? handler = null;
        handler = new(owner, (_, success, _, _) =>
        {
            calls++;
            Assert.True(success);
            // The inner call must do nothing. If the handler were marked as completed only after
            // its callback, this would call itself without end.
            if (when == Case.CalledFromInside) handler!.Invoke("", true);
        });
        if (when == Case.OwnerDestroyed) owner.Destroy();
        bench.Run(0.02f);
        if (when == Case.Invalidated) handler.Invalidate();
        handler.Invoke("", true);
        if (when == Case.CalledTwice) handler.Invoke("", true);
        // Comparing both at once shows the count and the state together when a case fails. An
        // owner that is gone leaves the handler invalidated, not completed, although Invoke was
        // called.
        Assert.Equal((expected, end), (calls, handler.CurrentState));
    }

    [Fact]
    public void Only_the_download_handler_needs_no_owner()
    {
        new OvsDownloadCompletionHandler((_, _, _, _) => calls++).Invoke("", false, ErrorCode.NoError, "x");
        new OvsTypedActionCompletionHandler<int>((SceneObject?)null, _ => calls += 10).Invoke(1);
        // The typed handler would have added 10, so 1 means that it stayed silent without an
        // owner.
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Older_handlers_and_screens_that_are_gone_can_stand_where_an_outcome_is_heard()
    {
        List<string> heard = [];
        Text screen = bench.Stage.Create("screen").Add<Text>();
        Action<Outcome> plain = new OvsDownloadCompletionHandler(screen.Object,
            (message, success, code, _) => heard.Add($"{message} {success} {code}"))!;
        Action<Outcome<string>> full = new OvsDownloadObjectCompletionHandler<string>(screen.Object,
            (thing, message, success, _) => heard.Add($"{thing}{message} {success}"))!;
        // A handler for a typed result can also hear an outcome without one. The thing is then
        // null and adds nothing to the text.
        Action<Outcome> bare = new OvsDownloadObjectCompletionHandler<string>(screen.Object,
            (thing, message, success, _) => heard.Add($"{thing}{message} {success}"))!;
        Action<Outcome> own = screen.WhileHere(ended => heard.Add($"{ended.Succeeded}"));
        // A server message converts to a failed outcome that carries its text and error code.
        plain(new OvServerMessage("No.") { ErrorCode = ErrorCode.Maintenance });
        full(new("lamp"));
        bare(new OvServerMessage("No."));
        // The default outcome has no message and counts as a success.
        own(default);
        screen.Object.Destroy();
        bench.Run(0.02f);
        own(default);
        // The last call came after the screen was destroyed and adds no fifth entry.
        Assert.Equal(["No. False Maintenance", "lamp True", "No. False", "True"], heard);
    }

    [Fact]
    public void A_failing_callback_leaves_no_live_handler()
    {
        OvsTypedActionCompletionHandler<int> handler = new(bench.Stage.Create("panel"), _ => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(() => handler.Invoke(1));
        // The exception reached the caller, yet the handler is used up: a second call neither
        // throws nor runs the callback, and the owner has been let go.
        handler.Invoke(2);
        Assert.Null(handler.AttachedSceneObject);
    }

    [Fact]
    public void A_group_hears_nothing_when_one_of_it_is_gone_and_its_list_is_emptied()
    {
        List<SceneObject?> owners = [bench.Stage.Create("a"), bench.Stage.Create("b")];
        owners[1]!.Destroy();
        bench.Run(0.02f);
        new OvsTypedActionCompletionHandler<int>(owners, _ => calls++).Invoke(1);
        // One missing owner silences the whole group, though "a" is still there. The handler
        // empties the very list it was given, so a caller must not go on using it.
        Assert.Equal((0, 0), (calls, owners.Count));
    }

    [Fact]
    public void Progress_is_reported_until_it_is_invalidated()
    {
        DownloadAssetsCompletionHandler handler = new(bench.Stage.Create("panel"), (_, progress, _, _, _, _, _) => calls += progress);
        handler.Invoke("u", 10, 1, false, 0, null, "");
        handler.Invoke("u", 100, 1, true, 0, null, "");
        handler.Invalidate();
        handler.Invoke("u", 1000, 1, true, 0, null, "");
        // Unlike the handlers that complete once, this one adds both 10 and 100. Only the 1000
        // sent after Invalidate is lost.
        Assert.Equal(110, calls);
    }
}
