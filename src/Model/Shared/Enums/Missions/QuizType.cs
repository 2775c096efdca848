/*
 * Tells kinds of quiz apart; an unset value stays Unknown.
 */
namespace Orvane.Model.Shared.Enums;

public enum QuizType
{
    Unknown,
    Recaptcha,
}
