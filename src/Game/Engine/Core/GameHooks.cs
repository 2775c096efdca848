using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Engine.Core;

/// <summary>
/// What the engine asks the game that stands on it, and tells it. The engine knows none of the game's subjects: one class there
/// answers for all of them.
/// </summary>
public abstract class GameHooks
{
    private static readonly PerRun<GameHooks?> current = new();

    /// <summary>Set by the game whenever its code begins to run.</summary>
    public static GameHooks Current
    {
        get => current.Value ?? throw new InvalidOperationException("No game stands on the engine here.");
        set => current.Value = value;
    }

    /// <summary>Who is signed in. Unlike that of the lookups it is the same during a battle.</summary>
    public abstract OvUser User { get; }

    /// <summary>The token by which the server knows the player until they sign out.</summary>
    public abstract string AccessToken { get; }

    public abstract Setting Settings { get; }

    /// <summary>Films bring something where the player is.</summary>
    public abstract bool OffersFilms { get; }

    /// <summary>The ridudiv that the player has at hand are the fleet's.</summary>
    public abstract bool SpendsForFleet { get; }

    /// <summary>What stands below the offer to sell what is missing: that it waits in the rooms. Empty where it doesn't.</summary>
    public abstract string TellOfWaiting(OvResourceGroup missing);

    /// <summary>Fetches a file if the device lacks it, while the player sees how far it is, and tells whether it is there.</summary>
    public abstract void Fetch(int fileId, Action<bool> ended);

    /// <summary>Opens all that there is to know about somebody.</summary>
    public abstract void ShowProfile(OvCharacter member);

    /// <summary>Writes what a crew member can do into the small table above their figure.</summary>
    public abstract void FillCrewValues(SceneObject values, SceneObject figure);

    /// <summary>Tells the regional edition's operator how far players get and what they press. The plain game counts nothing.</summary>
    public abstract void ReportStep(BuriedPointEnum step);

    /// <summary>The player is taught their first steps, so no key leads them through the menus.</summary>
    public abstract bool AreShortcutsDisabled { get; }

    /// <summary>Whoever explains something over all else says their next words. False when nobody does.</summary>
    public abstract bool TurnPage();

    /// <summary>Ends a tip, which lies over all else. False when there is none.</summary>
    public abstract bool EndTip();

    /// <summary>Hears of each reply how far the server's changes have gone, and what the answer itself has changed.</summary>
    public abstract void HearOfChanges(ChangeSpan told, string records);

    /// <summary>Makes all records of a list part of the game.</summary>
    public abstract void Keep(string records);

    /// <summary>Makes what the server has changed part of the game.</summary>
    /// <param name="isAtRest">Nothing is under way, so what stands in the scene may change as well.</param>
    public abstract void Apply(string records, bool isAtRest);

    /// <summary>Makes these changes part of the game, before whoever has asked hears of the end.</summary>
    public abstract void TakeUpChanges(Request asked);

    /// <summary>The player waits for an answer that doesn't come.</summary>
    public abstract void ServerIsSilent();

    /// <summary>The answer has come after all.</summary>
    public abstract void ServerIsBack();

    /// <summary>The server has refused something in a way that makes all else pointless.</summary>
    public abstract void SessionMayBeOver();

    /// <summary>The player reads why the session is over, and can only begin anew.</summary>
    public abstract bool IsSessionOver { get; }

    /// <summary>The game asks something in the player's name. Nothing may be offered that the server would have to refuse.</summary>
    public abstract void RequestLeaves(string path);

    /// <summary>
    /// Goes on with what the server knows, since the game's own records can't be trusted any more: after a refusal, for example.
    /// </summary>
    public abstract void StartAfresh();

    /// <summary>The game is about to start again.</summary>
    public abstract void GameReloads();

    /// <summary>The server is lost. Once the player has read so, the game starts again.</summary>
    public abstract void ConnectionEnds();

    /// <summary>Something is about to appear above all menus.</summary>
    public abstract void PopupAppears();

    /// <summary>The player leaves for another scene.</summary>
    public abstract void SceneCloses();

    public abstract void MenuOpens();
    public abstract void MenuCloses();
}
