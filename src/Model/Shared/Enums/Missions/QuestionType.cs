/*
 * Tells what a question is about; Custom fits no other kind.
 */
namespace Orvane.Model.Shared.Enums;

public enum QuestionType
{
    Unknown,
    Item,
    Character,
    Room,
    Custom,
}
