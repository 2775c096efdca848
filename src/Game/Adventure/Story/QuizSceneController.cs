using System.Collections;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Adventure.Story;

/// <summary>Questions that only a human answers well, asked by a host before a studio audience. The server judges the answers.</summary>
public sealed class QuizSceneController : CanvasSceneController<QuizSceneController, QuizCause>
{
    private const float FadeSeconds = 0.5f;

    /// <summary>Nobody waits longer than this for the next question.</summary>
    private const float LongestWait = 10;

    /// <summary>A pause is over here a little later than at the server.</summary>
    private const int SecondsAfterPause = 10;

    public StoryTeller teller = null!;
    public SceneObject quizQuestionPanel = null!, quizQuestionContentPanel = null!;
    public Text quizQuestionText = null!;
    public Image quizQuestionImage = null!;
    public Button submitButton = null!;
    public Template quizButtonTemplate = null!;

    private List<QuizButton> quizButtons = [];
    private int asked;

    protected override QuizCause Sample => QuizCause.Alarm;

    private static UserManager Users => UserManager.Instance;
    private static TimeSpan Pause => My.User.BlockAuthAttemptsUntilDate - My.Now;

    public override void HandleEscapeButtonPress() => AlertController.ShowQuitDialog();

    protected override void Start()
    {
        SoundManager.Instance.PlayMusic("GameShow");
        // It lies where the host's words are tapped away, and no answer would be a wrong one.
        Follow(() => quizButtons.Exists(static tile => tile.selected), hasAnswer => submitButton.Interactable = hasAnswer);
        new SceneGate(this, InitializeUI, () =>
        {
            UserManager.currentQuiz = null;
            LoadNextScene(nameof(GameSceneName.LoadingScene), "Returning from mission...".Translate());
        }).Pass();
    }

    private void InitializeUI()
    {
        UpdateQuizContent();
        Run(Open());
    }

    private IEnumerator Open()
    {
        // The scene before is still there for a moment.
        while (GameController.CurrentScene != GameSceneName.QuizScene) yield return null;
        canvas.Alpha = 0;
        canvas.Fade(1, FadeSeconds);
        if (Pause > TimeSpan.Zero) ShowLockMessage();
        else Speak(Subject == QuizCause.Alarm ? QuizHost.introTexts : QuizHost.returnTexts, StartQuiz);
    }

    private void Speak(IEnumerable<string> texts, Action next)
    {
        Show(teller.Object, isShown: true);
        teller.Tell(texts.Select(QuizHost.Say), next);
    }

    private void ContinueStory() => teller.Tap();

    private void StartQuiz()
    {
        Show(teller.Object, isShown: false);
        Show(quizQuestionPanel, isShown: true);
    }

    private static void Show(SceneObject panel, bool isShown)
    {
        panel.Interactable = isShown;
        if (isShown) panel.Active = true;
        panel.Fade(isShown ? 1 : 0, FadeSeconds).Then(() => panel.Active = isShown);
    }

    private void UpdateQuizContent()
    {
        if (UserManager.currentQuiz is not { QuizId: not 0 })
        {
            OvsDebug.LogWarning("Fake Quiz created.");
            UserManager.currentQuiz = new()
            {
                QuizType = QuizType.Recaptcha,
                QuestionType = QuestionType.Item,
                Question = "Pick any item",
                OptionsString = "item:5|item:7|item:9|item:11|item:13|item:15|item:18|item:20",
            };
        }
        OvQuiz quiz = UserManager.currentQuiz;
        bool hasPicture = !string.IsNullOrWhiteSpace(quiz.ImageQuestion);
        quizQuestionText.Object.Active = !hasPicture && !string.IsNullOrWhiteSpace(quiz.Question);
        quizQuestionText.Value = quiz.Question.Translate();
        quizQuestionImage.Object.Active = hasPicture;
        if (hasPicture) quizQuestionImage.Sprite = AssetFileManager.Instance.ConvertBase64StringToSprite(quiz.ImageQuestion);
        quizButtons = quizButtonTemplate.Fill(quizQuestionContentPanel, quiz.Options,
            static (QuizButton tile, OvResourceGroup option) => tile.SetAnswer(option));
    }

    private void SubmitAnswers()
    {
        submitButton.Interactable = false;
        string answer = string.Join('|',
            quizButtons.Where(static tile => tile.selected)
                .Select(static tile => tile.answer.ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: false)));
        Users.SubmitQuiz(UserManager.currentQuiz!.QuizId, answer,
            this.WaitForAnswer(AnswerSubmitted, "Submitting Answers...".Translate()));
    }

    private void AnswerSubmitted(Outcome ended)
    {
        Show(quizQuestionPanel, isShown: false);
        if (ended.Succeeded)
        {
            UserManager.currentQuiz = null;
            Speak(QuizHost.successTexts, static () => GameController.ReloadGame());
        }
        else if (ended.Error.ErrorCode == ErrorCode.RecaptchaFailedThreeTimes) Speak(QuizHost.lockTexts, ShowLockMessage);
        else if (ended.Error.ErrorCode == ErrorCode.RecaptchaFailed) Speak(QuizHost.failTexts, ResetQuestions);
        else AlertController.ShowError(ended.Message, static () => GameController.ReloadGame());
    }

    private void ShowLockMessage()
    {
        Show(teller.Object, isShown: false);
        AlertController.ShowAlert(new("The Naughty Corner".Translate(),
            "You're temporarily banned from answering the quiz.".Translate(), CloseAction: ResetQuestions, CanClickExterior: false,
            OkString: "Continue".Translate(), Delay: (float)Math.Max(Pause.TotalSeconds, 0) + SecondsAfterPause));
    }

    /// <summary>A beat brings the next question. One that is under way already tells nobody here, so the wait has an end.</summary>
    private void ResetQuestions()
    {
        int question = ++asked;
        AlertController.ShowWaitPanel();
        HeartbeatManager.Instance.CheckHeartbeat((_, _) => Ask());
        Object.After(LongestWait, Ask);

        void Ask()
        {
            if (!this.Exists() || question != asked) return;
            asked++;
            AlertController.HideWaitPanel();
            UpdateQuizContent();
            StartQuiz();
        }
    }
}
