/*
 * Holds no generation option besides None, and isn't marked as flags.
 */
namespace Orvane.Model.Shared.Enums;

public enum GenerationFlags
{
    None,
}
