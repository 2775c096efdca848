using Orvane.Model.Records.Account;

namespace Orvane.LocalServer;

/// <summary>The question that a player has to answer before they play on.</summary>
public sealed class AskedQuiz : OvObject
{
    /// <summary>The id of the player.</summary>
    [Wire] public int AskedQuizId { get; set; }

    [Wire] public string Answer { get; set; } = "";
    [Wire] public int WrongAnswers { get; set; }
    [Wire] public OvQuiz Quiz { get; set; } = new();
}
