using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Account;

/// <summary>A question that only a human answers well.</summary>
public sealed class OvQuiz : OvObject
{
    private Parsed<List<OvResourceGroup>> options = new("");

    [Wire] public int QuizId { get; set; }
    [Wire] public QuizType QuizType { get; set; }
    [Wire] public QuestionType QuestionType { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public string Question { get; set; } = "";

    /// <summary>A picture as base64.</summary>
    [Wire] public string ImageQuestion { get; set; } = "";

    [Wire(Date = DateForm.Origin)] public DateTime QuizDate { get; set; }

    /// <summary>The answers to choose from, as entries.</summary>
    [Wire("Options")] public string OptionsString { get => options.Text ?? ""; set => options.Text = value; }

    public List<OvResourceGroup> Options => options.Get(OvResourceGroup.ParseList);
}
