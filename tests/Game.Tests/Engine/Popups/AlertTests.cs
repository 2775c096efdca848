using Orvane.Game.Net.Account;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Tests.Engine.Popups;

public sealed partial class AlertTests
{
    private const string Alert = "AlertPanel(Clone)", Wait = "WaitPanel(Clone)", Question = "OptionPanel(Clone)";

    private readonly Bench bench = Benches.Shipped();
    private readonly List<string> heard = [];

    /// <summary>What takes a touch at the edge of the screen, where no popup is.</summary>
    private string? AtTheEdge => bench.Stage.DrawList.Pick(new Vector2(5))?.Name;

    [Fact]
    public void A_failure_over_a_wait_leaves_the_screen_covered_until_both_are_gone()
    {
        AlertController.ShowWaitPanel("Please wait...");
        AlertController.ShowAlert("Oops", "No.", isError: true);
        bench.Run(0.5f);
        Assert.True(AlertController.IsEnforcedAlertOpen() && AlertController.IsOptionalAlertOpen());
        bench.Click($"{Alert}/button");
        Assert.False(bench.IsShown(Alert));
        bench.Run(0.5f);
        Assert.Equal("greyScreen", AtTheEdge);
        Assert.Equal(bench.Named(Wait).Index - 1, bench.Named("greyScreen").Index);

        // The other way round: the request ends while its failure is being read.
        AlertController.ShowAlert(new("Oops", "No.", IsError: true, CanClickExterior: false));
        AlertController.HideWaitPanel();
        bench.Run(0.5f);
        Assert.Equal(bench.Named(Alert).Index - 1, bench.Named("greyScreen").Index);
        AlertController.HideAlert();
        bench.Run(0.5f);
        Assert.Null(AtTheEdge);
    }

    [Fact]
    public void The_screen_stays_covered_until_the_answer_that_the_player_waits_for_whoever_hides_what_they_have_shown()
    {
        Action<Outcome> answer = AlertController.WaitForAnswer(_ => heard.Add("answered"));
        AlertController.ShowWaitPanel("Please wait...");
        AlertController.HideWaitPanel();
        Assert.True(bench.IsShown(Wait));
        answer(default);
        Assert.False(bench.IsShown(Wait));
        Assert.Equal(["answered"], heard);
    }

    /// <summary>Also when the last one has just gone, half seen.</summary>
    [Fact]
    public void A_wait_covers_the_screen_at_once_and_says_so_only_when_it_lasts()
    {
        for (int i = 0; i < 2; i++)
        {
            AlertController.ShowWaitPanel();
            bench.Run(0.02f);
            AssertUnseen();
            bench.Run(0.25f);
            AssertUnseen();
            bench.Run(0.15f);
            Assert.InRange(bench.Named(Wait).Alpha, 0.1f, 0.9f);
            AlertController.HideWaitPanel();
            bench.Run(0.3f);
        }
        AlertController.ShowWaitPanel();
        bench.Run(0.6f);
        Assert.Equal((1, 1), (bench.Named(Wait).Alpha, bench.Named("greyScreen").Alpha));

        void AssertUnseen() =>
            Assert.Equal(("greyScreen", 0, 0), (AtTheEdge, bench.Named(Wait).Alpha, bench.Named("greyScreen").Alpha));
    }

    [Fact]
    public void One_press_of_Escape_closes_one_popup()
    {
        Assert.NotNull(OvsInputManager.Instance);
        AlertController.ShowOptionPanel("Title", "Message", (bool ok) => heard.Add($"{ok}"));
        AlertController.ShowAlert("Title", "Message", closeAction: () => heard.Add("closed"));
        bench.Run(0.6f);
        bench.Press(Key.Escape);
        Assert.Equal(["closed"], heard);
        Assert.True(bench.IsShown(Question));
        Assert.False(AlertController.IsInputAvailable);
        bench.Press(Key.Escape);
        Assert.Equal(["closed", "False"], heard);
        Assert.False(AlertController.IsInputAvailable);
        // It is half a second also where somebody puts the computer's clock back.
        bench.Clock.Move(TimeSpan.FromHours(-1));
        bench.Run(0.6f);
        Assert.True(AlertController.IsInputAvailable);
    }

    [Fact]
    public void No_key_closes_a_list_nor_the_question_beneath_it()
    {
        Assert.NotNull(OvsInputManager.Instance);
        AlertController.ShowOptionPanel("Title", "Really?", (bool ok) => heard.Add($"{ok}"));
        AlertController.ShowRewardsAlert("Title", "Message", [], closeAction: () => heard.Add("read"));
        bench.Run(0.6f);
        bench.Press(Key.Escape);
        bench.Press(Key.Enter);
        Assert.Empty(heard);
        bench.Click("RewardsAlertPanel(Clone)/button");
        Assert.Equal(["read"], heard);
        Assert.True(bench.IsShown(Question));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_may_not_be_passed_over_closes_by_its_button_alone(bool hasInputManager)
    {
        if (hasInputManager) Assert.NotNull(OvsInputManager.Instance);
        AlertController.ShowAlert(new("Title", "Message", CanClickExterior: false, CloseAction: () => heard.Add("closed")));
        bench.Run(0.5f);
        bench.Press(Key.Escape);
        ClickBeside();
        Assert.Empty(heard);
        bench.Click($"{Alert}/button");
        Assert.Equal(["closed"], heard);
    }

    [Fact]
    public void Messages_are_read_one_after_the_other_and_each_has_its_end()
    {
        AlertController.ShowAlert(new("First", "Message", CloseAction: () => heard.Add("first"),
            CheckBoxAction: on => heard.Add($"first {on}"), UrlString: "More", UrlLink: "https://orvane.example"));
        AlertController.ShowAlert("Second", "Another", closeAction: () => heard.Add("second"));
        AlertController.ShowAlert("Oops", "Another", isError: true);
        bench.Run(0.5f);
        ClickBeside();
        Assert.Equal(["first False", "first"], heard);
        bench.Run(0.5f);
        Assert.Equal("Second", bench.TextOf($"{Alert}/title"));
        Assert.False(bench.IsShown("urlButton") || bench.IsShown("checkBoxPanel"));
        ClickBeside();
        Assert.Equal("second", heard[^1]);
        Assert.False(bench.IsShown(Alert));
    }

    [Fact]
    public void The_second_of_two_quick_clicks_answers_no_question_that_has_just_come()
    {
        AlertController.ShowOptionPanel("One", "Really?", (bool _) =>
            AlertController.ShowOptionPanel("Two", "At any price?", (bool ok) => heard.Add($"{ok}")));
        bench.Click($"{Question}/okButton");
        foreach (bool isDown in new[] { true, false, false })
        {
            bench.Stage.Pointer.Set(bench.Stage.Pointer.Pixel, isDown);
            bench.Stage.Keyboard.Set(Key.Enter, isDown);
            bench.Run(0.05f);
        }
        Assert.Equal((true, 0), (bench.IsShown(Question), heard.Count));
        bench.Click($"{Question}/okButton");
        Assert.Equal(["True"], heard);
    }

    [Fact]
    public void Enter_closes_a_message_and_answers_no_question_beneath_it()
    {
        AlertController.ShowOptionPanel("Title", "Really?", (bool ok) => heard.Add($"{ok}"));
        AlertController.ShowError("Message", () => heard.Add("read"));
        bench.Run(0.6f);
        bench.Press(Key.Enter);
        Assert.Equal(["read"], heard);
        Assert.True(bench.IsShown(Question));
        AlertController.ShowWaitPanel("Please wait...");
        bench.Run(0.6f);
        bench.Press(Key.Enter);
        bench.Press(Key.Escape);
        Assert.Equal(["read"], heard);
        AlertController.HideWaitPanel();
        bench.Press(Key.Enter);
        Assert.Equal(["read", "True"], heard);
    }

    [Fact]
    public void A_question_about_a_wait_tells_what_is_left_and_ends_with_it()
    {
        int left = 3;
        AlertController.ShowOptionPanel("Title", "3?", (bool ok) => heard.Add($"{ok}"));
        AlertController.KeepOptionPanel(() => left > 0 ? ($"{left}?", $"{left}") : null);
        left = 2;
        bench.Run(0.1f);
        Assert.Equal("2?", bench.TextOf($"{Question}/content"));
        left = 0;
        bench.Run(0.1f);
        Assert.False(bench.IsShown(Question));
        Assert.Equal(["False"], heard);
    }

    [Fact]
    public void What_was_ticked_is_told_before_the_end_which_may_show_the_next_message()
    {
        AlertController.ShowAlert(new("First", "Message", CheckBoxAction: on => heard.Add($"{on}"), CheckBoxMessage: "Never again",
            CloseAction: () => AlertController.ShowAlert("Second", "Message", closeAction: () => heard.Add("end"))));
        bench.Run(0.5f);
        bench.Click("checkBox");
        bench.Click($"{Alert}/button");
        Assert.Equal("Second", bench.TextOf($"{Alert}/title"));
        Assert.True(bench.IsShown(Alert));
        bench.Run(0.5f);
        bench.Click($"{Alert}/button");
        Assert.Equal(["True", "end"], heard);
    }

    [Fact]
    public void The_button_counts_the_seconds_until_it_works()
    {
        AlertController.ShowAlert(new("Title", "Message", OkString: "Understood", Delay: 2.3f));
        bench.Run(0.2f);
        Assert.Equal("3", bench.TextOf("button"));
        bench.Run(0.2f);
        Assert.Equal("2", bench.TextOf("button"));
        bench.Click("button");
        Assert.True(bench.IsShown(Alert));
        bench.Run(2);
        Assert.Equal("Understood", bench.TextOf("button"));
        bench.Click("button");
        Assert.False(bench.IsShown(Alert));
    }

    [Fact]
    public void Popups_outlive_their_scene()
    {
        AlertController.ShowWaitPanel("Please wait...");
        bench.LoadScene("KitGallery");
        Assert.True(bench.IsShown(Wait));
        Assert.Equal("greyScreen", AtTheEdge);
    }

    [Fact]
    public void The_account_that_verifies_battles_reads_no_messages()
    {
        UserManager.Instance.user = new() { UserType = UserType.SyncUser };
        AlertController.ShowAlert("Title", "Message", closeAction: () => heard.Add("closed"));
        Assert.Equal(["closed"], heard);
        Assert.False(AlertController.IsAnyAlertOpen);
    }

    [Fact]
    public void Rewards_stand_in_a_list_that_the_next_ones_replace()
    {
        AlertController.ShowRewardsAlert("Title", "Message",
            [.. OvResourceGroup.ParseRewardStrings("gas:5|mineral:6|ridudiv:7")], delay: 2.5f);
        bench.Run(0.5f);
        Assert.Equal(["5x", "6x", "7x"],
            bench.Named("rewardsListContainer").Children.Select(row => row.GetBelow<Text>()!.Value.Split(' ')[0]));
        Assert.Equal("3", bench.TextOf("button"));
        AlertController.ShowRewardsAlert("Title", "Message", [new(CurrencyType.Gas, 8)]);
        AlertController.HideRewardsAlert();
        bench.Run(0.5f);
        Assert.Single(bench.Named("rewardsListContainer").Children, static row => row.Active);
    }

    [Fact]
    public void A_lost_connection_ends_the_visit_to_the_starbase_and_waits_for_its_button()
    {
        UserManager.stationLogin = true;
        UserManager.OriginalOvUser = new();
        AlertController.ShowDisconnectPanel(messageText: "Gone.");
        bench.Run(0.5f);
        Assert.False(UserManager.stationLogin);
        Assert.Null(UserManager.OriginalOvUser);
        Assert.Equal("Gone.", bench.TextOf("messageText"));
        bench.Press(Key.Escape);
        Assert.True(AlertController.IsEnforcedAlertOpen());
        bench.Press(Key.Enter);
        Assert.False(AlertController.IsAnyAlertOpen);
    }

    [Fact]
    public void Enter_is_for_the_lost_connection_also_when_it_was_lost_before_and_a_message_lies_beneath()
    {
        AlertController.ShowDisconnectPanel();
        AlertController.HideDisconnectPanel();
        AlertController.ShowAlert("Title", "Message");
        AlertController.ShowDisconnectPanel();
        bench.Run(0.5f);
        bench.Press(Key.Enter);
        Assert.False(AlertController.IsEnforcedAlertOpen());
    }

    [Fact]
    public void Nothing_to_fetch_is_answered_at_once_and_clears_the_screen()
    {
        AlertController.ShowGreyScreen();
        bench.Run(0.5f);
        Assert.Equal("greyScreen", AtTheEdge);
        AlertController.StartAssetDownload([], endAction: success => heard.Add($"{success}"));
        Assert.Equal(["True"], heard);
        bench.Run(0.5f);
        Assert.Null(AtTheEdge);
        Assert.False(AlertController.IsAnyAlertOpen);
    }

    [Fact]
    public void Leaving_the_game_is_asked_for_and_ends_it()
    {
        AlertController.ShowQuitDialog();
        bench.Run(0.5f);
        bench.Click("noButton");
        Assert.False(bench.Game.IsEnding);
        AlertController.ShowQuitDialog();
        bench.Run(0.5f);
        bench.Click("okButton");
        Assert.True(bench.Game.IsEnding);
    }

    private void ClickBeside()
    {
        bench.Stage.Pointer.Set(new(5), isDown: true);
        bench.Run(0.02f);
        bench.Stage.Pointer.Set(new(5), isDown: false);
        bench.Run(0.02f);
    }
}
