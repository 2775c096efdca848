namespace Orvane.Game.Net.Account;

/// <summary>What a player chooses or has seen: captain, name, language, steps of the tutorial.</summary>
public sealed partial class UserManager
{
    private Routine? validateUserRoutine;

    /// <summary>
    /// Brings a better name when that one is taken, and whether the
    /// player has a ship already. Only the last name asked for counts.
    /// </summary>
    public void ValidateUser(string name, Action<Outcome<(string Suggestion, bool HasShip)>>? endAction)
    {
        validateUserRoutine?.Stop();
        validateUserRoutine =
            Send(Request.Post("/UserService/SetStarshipName2").With("starshipName", name).Authorized(), endAction,
                static reply => (reply["suggestedName"] ?? "", bool.TryParse(reply["skipChooseShip"], out bool hasShip) && hasShip));
    }

    public void SetGenderType(Action<Outcome>? del, int gender, string accessToken) =>
        Send(Request.Post("/UserService/SetGenderType").With("genderType", gender).With("accessToken", accessToken), del);

    public void SetRaceType(Action<Outcome>? del, int race, string accessToken) =>
        Send(Request.Post("/UserService/SetRaceType").With("raceType", race).With("accessToken", accessToken), del);

    public void UpdateTutorialStep(TutorialStep step) =>
        Send(Request.Post("/UserService/SetTutorialStatus").With("tutorialStatus", (int)step).Authorized(),
            Unheard.Keep(nameof(OvUser.TutorialStatus), $"{(int)step}"));

    /// <summary>All one-time tips that the player has seen, a bit each.</summary>
    public void UpdateTutorialTipStatus(long tip) =>
        Send(Request.Post("/UserService/SetTipStatus").With("tipStatus", tip).Authorized(),
            Unheard.Keep(nameof(OvUser.TipStatus), $"{tip}"), name: "SetTipStatus");

    /// <summary>The action gets an error when the server could not be asked or refused.</summary>
    public void SetUserStatusState(UserStatus status, bool active, Action<Outcome>? successAction) =>
        Send(Request.Post(active ? "/UserService/AddStatus" : "/UserService/RemoveStatus")
            .With("userStatus", (int)status).Timed().Authorized(), successAction, name: "AddStatus");

    /// <summary>The name of the device's language.</summary>
    public string GetLanguage() => Runtime.Languages.NameOf(Stage.Platform.Device.Locale);

    /// <summary>The server writes to the player in this language.</summary>
    public void ChangeLanguage(string languageKey, Action<Outcome>? endAction = null) =>
        Send(Request.Post("/UserService/UpdateUserLanguageKey").With("languageKey", languageKey).Authorized(), endAction);

    /// <summary>Also stores the choice of a player who had none yet.</summary>
    public void UpdateUserLanguageKey(string languageKey)
    {
        user.LanguageKey = languageKey;
        ChangeLanguage(languageKey);
    }

    /// <summary>The achievement's picture becomes the player's.</summary>
    public void UseAchievementIcon(int achievementId) =>
        Send(Request.Post("/UserService/UseIconForAchievement").With("achievementId", achievementId).Authorized(), ReloadAfter);

    /// <summary>The player has read what they got for coming back, but perhaps not yet what happened meanwhile.</summary>
    public void ConfirmGift() => Send(Request.Post("/UserService/ConfirmGreeting").With("isGift", true).Authorized());

    /// <summary>The player has read what they were welcomed with. Until then, each start begins with it.</summary>
    public void ConfirmGreeting()
    {
        if (isGreeted) return;
        isGreeted = true;
        Send(Request.Post("/UserService/ConfirmGreeting").Authorized());
    }

    /// <summary>The code tells a wrong answer from one that was wrong too often.</summary>
    public void SubmitQuiz(int quizId, string answer, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SubmitQuiz").With("quizId", quizId).With("answer", answer).Authorized(),
            endAction ?? AlertController.ShowFailure, reply => currentQuiz = reply.Find<OvQuiz>() ?? currentQuiz);
}
