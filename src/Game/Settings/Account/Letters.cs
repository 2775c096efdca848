namespace Orvane.Game.Settings.Account;

/// <summary>Shows the letters that a post would bring elsewhere.</summary>
public static class Letters
{
    private const float SecondsOnItsWay = 1;

    /// <summary>The last one to each address: codes in those before are worth nothing any more.</summary>
    private static readonly PerRun<Dictionary<string, Letter>> last = new(static () => []);

    /// <summary>What the player has asked for tells first that it is on its way. No letter takes the place of what is being read.</summary>
    public static void Deliver(Letter letter)
    {
        last.Value[letter.Address] = letter;
        SharedManager.Instance.DelayAction(() =>
        {
            if (last.Value[letter.Address] != letter) return;
            Stage stage = GameRun.Current.Stage;
            if (stage.Find<OptionPanel>() != null || stage.Find<AlertPanel>() != null) Deliver(letter);
            else Show(letter);
        }, SecondsOnItsWay);
    }

    private static void Show(Letter letter)
    {
        // Guests choose their address themselves.
        string title = (TestEmail.IsPhoneNumber(letter.Address) ? "A text message for {0}" : "A letter for {0}")
            .Translate(letter.Address.WithoutMarks());
        if (letter.Text.Split(' ').FirstOrDefault(static word => word.StartsWith("http", StringComparison.Ordinal)) is { } page)
            // Its page may delete the account, so no key presses this that was meant for something else.
            AlertController.ShowOptionPanel(title, letter.Text, [new("Open".Translate(), () => WebPages.Open(page))]);
        else AlertController.ShowAlert(title, letter.Text);
    }
}
