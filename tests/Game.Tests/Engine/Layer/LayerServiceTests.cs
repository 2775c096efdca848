/*
 * Tries the small services of the engine layer one by one: text helpers, gradients, length signs,
 * stored looks, reservations, saved files, downloads and translations. The tests do not build on
 * each other, as xUnit makes a new instance, and with it a new bench, for each case. Those that
 * work on scene objects let the bench run before they look at the result.
 */
using System.Text.Json;
using Orvane.Game.Engine.Layer.Data;
using Orvane.Game.Engine.Layer.Downloads;
using Orvane.Game.Engine.Layer.Effects;
using Orvane.Game.Engine.Layer.Extensions;
using Orvane.Game.Engine.Layer.Reserves;
using Orvane.Game.Engine.Layer.Services;
using Orvane.Game.Engine.Layer.States;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Layer;

public sealed class LayerServiceTests
{
    private readonly Bench bench = Benches.With();

    /// <summary>
    /// The last digit decides, except that 11 and 112 end in "th" because of their last two digits;
    /// 122 is no such case and gets "nd". The negative place gets "th" as well.
    /// </summary>
    [Theory]
    [InlineData(1, "st")]
    [InlineData(2, "nd")]
    [InlineData(3, "rd")]
    [InlineData(4, "th")]
    [InlineData(11, "th")]
    [InlineData(112, "th")]
    [InlineData(122, "nd")]
    [InlineData(-1, "th")]
    public void Places_have_their_endings(int place, string ending) => Assert.Equal(ending, place.ToOrdinalWords());

    [Fact]
    public void Texts_are_cut_and_coded()
    {
        // The limit of 3 counts only the kept letters, not the dots, and a text that just fits
        // gets no dots.
        Assert.Equal(("abc...", "abc"), ("abcdef".Truncate(3, "..."), "abc".Truncate(3, "...")));
        Assert.Equal("für", "für".Base64Encode().Base64Decode());
    }

    [Fact]
    public void A_gradient_runs_at_its_angle()
    {
        UIGradientBasic area = bench.Stage.Create("area").Add<UIGradientBasic>();
        area.SetColor(Color.White, Color.Black);
        // Without an angle the first colour is at the top and the second at the bottom. Halfway
        // up, red is 0.5 wherever x lies.
        Assert.Equal((1, 0, 0.5f), (area.ColorAt(new(0, 1)).R, area.ColorAt(new(1, 0)).R, area.ColorAt(new(0.3f, 0.5f)).R));
        area.m_angle = 90;
        // At 90 degrees the run lies across, with white at the right. Rounding takes off what the
        // angle's arithmetic leaves over.
        Assert.Equal((0, 1), (area.ColorAt(new(0, 1)).R, MathF.Round(area.ColorAt(new(1, 0)).R, 3)));
    }

    /// <summary>
    /// The value "letters" has 7 characters. A limit of 0 means no limit, shown as "~", and never
    /// counts as full; otherwise the sign is full when length and limit are equal.
    /// </summary>
    [Theory]
    [InlineData(0, "7/~", false)]
    [InlineData(7, "7/7", true)]
    [InlineData(8, "7/8", false)]
    public void A_field_shows_how_full_it_is(int limit, string shown, bool isFull)
    {
        TextLengthIndicator sign = new()
        {
            inputField = bench.Stage.Create("field").Add<TextField>(), lengthLabelText = bench.Stage.Create("label").Add<Text>(), limitColor = Color.Black,
        };
        sign.inputField.MaxLength = limit;
        sign.inputField.Value = "letters";
        bench.Stage.Create("sign").Add(sign);
        bench.Run(0.02f);
        Assert.Equal((shown, isFull), (sign.lengthLabelText.Value, sign.lengthLabelText.Color == Color.Black));
    }

    [Fact]
    public void A_look_is_taken_over_and_brought_back()
    {
        SceneObject item = bench.Stage.Create("item");
        Text text = item.Add<Text>();
        Image gone = bench.Stage.Create("gone", item).Add<Image>();
        UIStateController states = item.Add<UIStateController>();
        text.Value = "calm";
        // LoadDefaultState records how the item looks at this moment, so the text has to be set
        // before each call: "calm" for Normal, "loud" for Highlight.
        states.nonHighlightStateElement.LoadDefaultState(item);
        text.Value = "loud";
        states.highlightStateElement.LoadDefaultState(item);
        // Both looks were recorded while this child existed. Bringing one back must pass over an
        // object that has since been destroyed.
        gone.Object.Destroy();
        bench.Run(0.02f);
        states.UpdateUIState(UIStateType.Normal);
        Assert.Equal("calm", text.Value);
        states.UpdateUIState(UIStateType.Highlight);
        text.Value = "changed";
        // Asking for the state that is already in force applies nothing, so the changed text
        // stays.
        states.UpdateUIState(UIStateType.Highlight);
        Assert.Equal("changed", text.Value);
    }

    [Fact]
    public void What_is_promised_is_counted_until_it_is_released()
    {
        ClientReserveObjectsHandler handler = new();
        Stock gas = new("gas"), crate = new("crate") { HasExisted = false };
        handler.ReserveOutgoingObjectValue(gas, "buy", 30, ClientReserveObjects.ReleaseMode.None, false);
        handler.ReserveIncomingObjectValue(gas, "sell", 10, ClientReserveObjects.ReleaseMode.None, false);
        // Incoming counts up and outgoing counts down: 10 - 30 = -20.
        Assert.Equal(-20, handler.GetReservedObjectValue(gas));
        // The last argument makes the new value replace the earlier one under the same key, so 30
        // becomes 5 and the sum is 10 - 5 = 5.
        handler.ReserveOutgoingObjectValue(gas, "buy", 5, ClientReserveObjects.ReleaseMode.None, true);
        Assert.Equal(5, handler.GetReservedObjectValue(gas));
        handler.ReleaseClientReserveObject("buy");
        // Only "sell" is left with its 10. The four updates are three reservations and one
        // release.
        Assert.Equal((10, 4), (handler.GetReservedObjectValue(gas), gas.Updates));
        // For an object that has not existed before, the same flag does not replace: the two
        // values add up to 2.
        for (int i = 0; i < 2; i++) handler.ReserveIncomingObjectValue(crate, "find", 1, ClientReserveObjects.ReleaseMode.None, true);
        Assert.Equal(2, handler.GetReservedObjectValue(crate));
    }

    [Fact]
    public void Texts_are_kept_in_the_players_data()
    {
        DataHandler.SaveText("notes/", "today.txt", "old");
        // With or without the slash this is the same file, so the second text takes the place of
        // the first.
        DataHandler.SaveText("notes", "today.txt", "new");
        Assert.Equal(("new", null), (DataHandler.LoadText("notes/today.txt"), DataHandler.LoadText("notes/yesterday.txt")));
        Assert.Equal((true, false), (DataHandler.DeleteDirectory("notes"), DataHandler.DeleteDirectory("notes")));
        // The folder and both endings are dropped here, while FileExtension below keeps just the
        // last ending.
        Assert.Equal("a", DataHandler.FileNameExcludeExtension("x/a.txt.txt"));
        Assert.Equal(".png", new AssetFile { Filename = "ship.large.png" }.FileExtension);
        JsonSerializerOptions options = new() { Converters = { new StringTypeConverter<int[]>() } };
        // The converter writes the array as a string that holds JSON, hence the quotes around the
        // brackets.
        Assert.Equal("\"[1,2]\"", JsonSerializer.Serialize<int[]>([1, 2], options));
        Assert.Equal([1, 2], JsonSerializer.Deserialize<int[]>("\"[1,2]\"", options)!);
    }

    [Fact]
    public void A_file_that_cannot_be_had_is_reported_once()
    {
        List<string> reports = [];
        // Only the second file, whose name leads out of its folder, is reported: progress 0, no
        // success, and the seed that was passed in.
        AssetController.Instance.DownloadAssets(new([new() { Id = 1, Filename = "a.png" }, new() { Id = 2, Filename = "../b.png" }]),
            (_, progress, id, success, seed, _) => reports.Add($"{id} {progress} {success} {seed}"), "first", 1);
        bench.Settle();
        Assert.Equal(["2 0 False first"], reports);
    }

    [Fact]
    public void The_layers_own_texts_follow_the_chosen_language()
    {
        LocalisationController texts = LocalisationController.Instance;
        texts.LoadLocalisations("German", new() { ["Star"] = "Stern" });
        // Loading a language does not choose it. Until then the text comes back as it was asked
        // for.
        Assert.Equal("Star", texts.GetLocalizedText("Star"));
        texts.ForcedLanguage = "German";
        Assert.Equal("Stern", texts.GetLocalizedText("Star"));
    }

    private sealed class Stock(string id) : IReserveObject
    {
        public string ObjectId => id;
        public bool HasExisted { get; init; } = true;
        public int Updates { get; private set; }
        public void OnReserveObjectUpdate() => Updates++;
    }
}
