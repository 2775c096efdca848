using System.Collections;

namespace Orvane.Game.Startup.Captains;

/// <summary>
/// A new player's first minute: two pages of story, the choice of ship, captain and name on one page, and a word to take along.
/// </summary>
public sealed partial class CreateRoleSceneController : CaptainScene<CreateRoleSceneController>
{
    private const int ChoicePage = 2, LastPage = 3;

    /// <summary>Seconds after which a page moves on by itself.</summary>
    private const float animationInterval = 3;

    private const float charSpeed = 0.05f;

    /// <summary>Seconds until the ships show that they can be turned.</summary>
    private const float ShipsWait = 1.2f;

    private Routine? outputRoutine;
    private float timer;
    private bool isStart, isOutputting;

    /// <summary>The page of the choice has no text to type.</summary>
    private int TextIndex => currentStory < ChoicePage ? currentStory : currentStory - 1;

    protected override void Start()
    {
        InitCaptains();
        base.Start();
        Follow(static () => MenuPanelController.IsMenuPanelOpen, isOpen => roleMaskBtn.Active = isOpen);
    }

    protected override void Update()
    {
        if (!isStart) return;
        timer += Stage.Clock.Delta;
        if (timer < animationInterval) return;
        timer = 0;
        ContinueClicked();
    }

    /// <summary>The first press shows the whole text, the next one turns the page.</summary>
    public void ContinueClicked()
    {
        // Keys still find a page that fades, and nobody sets off without a ship.
        if (currentStory == ChoicePage || !storyObjects[currentStory].AcceptsPointer) return;
        SoundManager.Click();
        if (isOutputting)
        {
            // Whoever wants to read it at once has as long as the others.
            timer = 0;
            CompleteOutput();
            return;
        }
        isStart = false;
        if (currentStory == LastPage) EndStory();
        else ContinueStory();
    }

    protected override void ActivateCurrentStory()
    {
        base.ActivateCurrentStory();
        if (currentStory == ChoicePage)
        {
            ships.Introduce(ShipsWait);
            return;
        }
        isStart = true;
        timer = 0;
        outputRoutine = Run(Type(storyTexts[TextIndex], currentStory == 0 ? 0 : FadeSeconds));
    }

    /// <summary>Later pages appear before their text begins.</summary>
    private IEnumerator Type(Text text, float wait)
    {
        isOutputting = true;
        text.Letters = 0;
        yield return Yielders.Get(wait);
        for (text.Letters = 0; text.Letters < text.Value.Length; text.Letters++) yield return Yielders.Get(charSpeed);
        isOutputting = false;
    }

    private void CompleteOutput()
    {
        outputRoutine?.Stop();
        isOutputting = false;
        storyTexts[TextIndex].Letters = int.MaxValue;
    }
}
