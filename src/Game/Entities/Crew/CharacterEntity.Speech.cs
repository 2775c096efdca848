namespace Orvane.Game.Entities.Crew;

/// <summary>What the member says, and what a touch tells about it.</summary>
public partial class CharacterEntity
{
    public const string ROOM_IS_FULL = "Hmm… That room is full.";
    public const string SPACE = "Oops… That is space!";
    public const string SAME_ROOM = "I am here, Captain!";
    public const string NO_PATH = "Hmm... No path to get there.";

    private static readonly string[] validCommand = ["On my way, Captain!", "Roger that!", "Affirmative!"];

    private static readonly string[] happyResponse =
        ["I'm feeling stronger!", "Thanks Captain!", "Woooow!", "Yahooooo!"];

    /// <summary>A touch may open the values.</summary>
    public bool showsStats = true;

    /// <summary>It opens the whole profile instead.</summary>
    public bool showStatsViaProfile;

    /// <summary>To an order.</summary>
    public static string GetValidCommandResponse() => validCommand[Random.Shared.Next(validCommand.Length)];

    /// <summary>For a gift.</summary>
    public static string GetHappyResponse() => happyResponse[Random.Shared.Next(happyResponse.Length)];

    /// <summary>Says it in the player's language.</summary>
    public virtual void ShowDialogWithMessage(string message) => Pending.Note();

    public virtual void HideDialogPanel() => Pending.Note();

    public virtual void ShowStatsPanel() => Pending.Note();
    public void CloseStatsPanel() => Pending.Note();
    public void OpenCrewStatsProfileMenu() => Pending.Note();

    /// <summary>Takes over what the group of the member's collection gives.</summary>
    public void CheckCollections(string groupKey) => Pending.Note();

    /// <summary>Lent crew has the fleet's mark.</summary>
    public void InitializeAlliance() => Pending.Note();

    public void DestroyAllianceIcon() => Pending.Note();
}
