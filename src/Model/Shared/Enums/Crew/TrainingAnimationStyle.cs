/*
 * Names the exercises a character can be shown doing in training.
 */
namespace Orvane.Model.Shared.Enums;

public enum TrainingAnimationStyle
{
    Jumping,
    Weightlifting,
    Running,
    Reading,
    Pushup,
    Punching,
    Meditation,
}
