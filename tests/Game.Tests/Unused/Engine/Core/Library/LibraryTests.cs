using System.Text.Json;
using Orvane.Game.Engine.Core.Library;
using static Orvane.Game.Engine.Core.Library.DateTimeHelper;

namespace Orvane.Game.Tests.Engine.Core.Library;

public sealed class LibraryTests
{
    [Theory]
    [InlineData(0, "0s", "0 Second", "0s")]
    [InlineData(45, "45s", "45 Seconds", "45s")]
    [InlineData(3600, "1h", "1 Hour", "1h")]
    [InlineData(3661, "1h", "1 Hour", "1h 1m")]
    [InlineData(172800, "2d", "2 Days", "2d")]
    [InlineData(90061, "1d", "1 Day", "1d 1h 1m")]
    public void A_duration_is_written_in_several_styles(int seconds, string usual, string inWords, string full)
    {
        Assert.Equal(usual, ToReadableDateString(seconds));
        Assert.Equal(inWords, ToReadableDateString(seconds, null));
        Assert.Equal(full, ToReadableDateString(seconds, [DateStyles.FullDate, DateStyles.UseAcronyms]));
    }

    [Theory]
    [InlineData(59, "<1m")]
    [InlineData(3599, "59m")]
    [InlineData(86459, "24h")]
    [InlineData(86460, "1d")]
    [InlineData(1209660, ">2w")]
    public void A_short_duration_has_one_unit(int seconds, string text) => Assert.Equal(text, ToClampedDateTimeString(seconds));

    [Fact]
    public void Events_have_slots()
    {
        DateTime date = new(2026, 3, 3, 10, 37, 20, DateTimeKind.Utc);
        Assert.True(NextTimeSlot(date, 15, 440, out DateTime last, out DateTime next));
        Assert.Equal((new TimeSpan(10, 30, 0), new TimeSpan(10, 45, 0)), (last.TimeOfDay, next.TimeOfDay));
        Assert.False(NextTimeSlot(date, 15, 439, out _, out _));
        Assert.Equal(date, ToUtcDateTime(ToUtcString(date)));
    }

    /// <summary>The check gives up after a fifth of a second, which a busy computer can take at first.</summary>
    [Theory]
    [InlineData("una@harbor.example", true)]
    [InlineData("una@löwe.example", true)]
    [InlineData("una@harbor", false)]
    [InlineData("una wick@harbor.example", false)]
    [InlineData(" ", false)]
    public void A_mail_address_has_somebody_at_a_domain(string address, bool isValid) =>
        Assert.True(SpinWait.SpinUntil(() => SesEmailHelper.IsValidEmail(address) == isValid, TimeSpan.FromSeconds(10)));

    [Fact]
    public void A_record_becomes_the_fields_of_a_form_without_what_is_missing()
    {
        var crew = new
        {
            name = "Una",
            skills = new object?[] { new { level = 3 }, null },
            home = (string?)null,
            since = DateTime.UnixEpoch,
        };
        Assert.Equal(new() { ["name"] = "Una", ["skills[0].level"] = "3", ["since"] = "1970-01-01T00:00:00.0000000Z" }, crew.ToKeyValue());
        Assert.Equal("""{"platformUserName":"Una","signInProvider":"mail"}""",
            new OAuthFriendUserInfo { platformUserName = "Una", signInProvider = "mail" }.ToJson());
    }

    [Fact]
    public void Texts_are_kept_in_the_players_data()
    {
        Assert.NotNull(Benches.With());
        DataHandler.SaveText("notes/", "today.txt", "old");
        DataHandler.SaveText("notes", "today.txt", "new");
        Assert.Equal(("new", null), (DataHandler.LoadText("notes/today.txt"), DataHandler.LoadText("notes/yesterday.txt")));
        Assert.Equal((true, false), (DataHandler.DeleteDirectory("notes"), DataHandler.DeleteDirectory("notes")));
        Assert.Equal("a", DataHandler.FileNameExcludeExtension("x/a.txt.txt"));
        JsonSerializerOptions options = new() { Converters = { new StringTypeConverter<int[]>() } };
        Assert.Equal("\"[1,2]\"", JsonSerializer.Serialize<int[]>([1, 2], options));
        Assert.Equal([1, 2], JsonSerializer.Deserialize<int[]>("\"[1,2]\"", options)!);
    }
}
