namespace Orvane.Game.Net.Account;

/// <summary>What the player doesn't want to hear. The account remembers it.</summary>
internal static class Mutes
{
    public static string Label(string name, UserStatus what) =>
        $"{name.Translate()}: {(My.User.UserHasStatus(what) ? "Muted" : "Unmuted").Translate()}";

    public static void Toggle(UserStatus what)
    {
        bool isMuted = My.User.UserHasStatus(what);
        UserManager.Instance.SetUserStatusState(what, !isMuted, AlertController.WaitForAnswer(static ended =>
        {
            if (ended.Error is { } error) AlertController.ShowAlert("Error".Translate(), error.Message, isError: true);
        }, (isMuted ? "Unmuting Chat..." : "Muting Chat...").Translate()));
    }
}
