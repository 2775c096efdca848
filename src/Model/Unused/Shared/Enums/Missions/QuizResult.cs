/*
 * Rates a quiz answer, with a value of its own for none given.
 */
namespace Orvane.Model.Shared.Enums;

public enum QuizResult
{
    Incorrect,
    Correct,
    NotAnswerred,
}
