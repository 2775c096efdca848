namespace Orvane.Game.Net.Account;

/// <summary>What a player chooses or has seen: captain, name, language, steps of the tutorial.</summary>
public sealed partial class UserManager
{
    /// <summary>The end action gets an error, a better name, and whether the player has a ship already.</summary>
    public void ValidateUser(string name, Action<OvServerMessage?, string, bool>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure), "", false);
    }

    public void SetGenderType(SimpleManager.DownloadDelegate? del, int gender, string accessToken) => Pending.Fail(del);
    public void SetRaceType(SimpleManager.DownloadDelegate? del, int race, string accessToken) => Pending.Fail(del);
    public void UpdateTutorialStep(TutorialStep step) => Pending.Note();

    /// <summary>All one-time tips that the player has seen, a bit each.</summary>
    public void UpdateTutorialTipStatus(long tip) => Pending.Note();

    /// <summary>The action gets an error when the server could not be asked or refused.</summary>
    public void SetUserStatusState(UserStatus status, bool active, Action<OvServerMessage?>? successAction) =>
        Send(Request.Post(active ? "/UserService/AddStatus" : "/UserService/RemoveStatus").With("userStatus", (int)status).Timed().Authorised(),
            reply => reply.Each<OvUser>(changed => (user.UserStatus, user.UpdateDate) = (changed.UserStatus, changed.UpdateDate)),
            successAction);

    /// <summary>The name of the device's language.</summary>
    public string GetLanguage() => Runtime.Languages.NameOf(Stage.Platform.Device.Locale);

    public void ChangeLanguage(string languageKey) => Pending.Note();

    /// <summary>The server writes to the player in this language; it also goes into the record here.</summary>
    public void UpdateUserLanguageKey(string languageKey) => Pending.Note();

    /// <summary>The achievement's picture becomes the player's.</summary>
    public void UseAchievementIcon(int achievementId) => Pending.Note();
}
