namespace Orvane.Game.Settings.Account;

/// <summary>Shows the letters that a post would bring elsewhere.</summary>
public static class Letters
{
    private const float SecondsOnItsWay = 1;

    /// <summary>What the player has asked for tells first that it is on its way. No letter takes the place of an open question.</summary>
    public static void Deliver(Letter letter) => SharedManager.Instance.DelayAction(() =>
    {
        if (GameRun.Current.Stage.Find<OptionPanel>() != null) Deliver(letter);
        else Show(letter);
    }, SecondsOnItsWay);

    private static void Show(Letter letter)
    {
        string title = (TestEmail.IsPhoneNumber(letter.Address) ? "A text message for {0}" : "A letter for {0}").Translate(letter.Address);
        if (letter.Text.Split(' ').FirstOrDefault(static word => word.StartsWith("http", StringComparison.Ordinal)) is { } page)
            // Its page may delete the account, so no key presses this that was meant for something else.
            AlertController.ShowOptionPanel(title, letter.Text, [new("Open".Translate(), () => WebPages.Open(page))]);
        else AlertController.ShowAlert(title, letter.Text);
    }
}
