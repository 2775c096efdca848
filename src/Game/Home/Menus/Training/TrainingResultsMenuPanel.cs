namespace Orvane.Game.Home.Menus.Training;

/// <summary>
/// Ends or cancels a crew member's training and shows their improvements. What it is about is set before the menu is shown.
/// </summary>
public sealed class TrainingResultsMenuPanel : MenuPanel
{
    private static readonly PerRun<Subject> subject = new(() => new());

    public static CharacterEntity? selectedCharacterEntity { get => subject.Value.Character; set => subject.Value.Character = value; }
    public static TrainingDesign? trainingDesign { get => subject.Value.Design; set => subject.Value.Design = value; }

    /// <summary>The player pays for the end.</summary>
    public static bool rushed { get => subject.Value.IsRushed; set => subject.Value.IsRushed = value; }

    public static bool canceled { get => subject.Value.IsCanceled; set => subject.Value.IsCanceled = value; }

    /// <summary>The boost gauge has ended the training already, with this outcome.</summary>
    public static bool boostGaugeRush { get => subject.Value.IsBoosted; set => subject.Value.IsBoosted = value; }

    public static OvCharacter? gaugeRushCharacter { get => subject.Value.Trained; set => subject.Value.Trained = value; }
    public static CompletionHandler? gaugeRushHandler { get => subject.Value.Handler; set => subject.Value.Handler = value; }
    public static OvServerMessage? gaugeRushError { get => subject.Value.Error; set => subject.Value.Error = value; }

    /// <summary>Shows improvements that came from elsewhere, such as an item. The handler hears when the player has seen them.</summary>
    public void OpenMenuWithResults(OvCharacter newOvCharacterData, bool xpOverride, CompletionHandler? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    private sealed class Subject
    {
        public CharacterEntity? Character;
        public TrainingDesign? Design;
        public bool IsRushed, IsCanceled, IsBoosted;
        public OvCharacter? Trained;
        public CompletionHandler? Handler;
        public OvServerMessage? Error;
    }
}
