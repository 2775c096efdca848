/*
 * Tells a build key checksum from a hardcoded one, which is 1.
 */
namespace Orvane.Model.Shared.Enums;

public enum ChecksumType
{
    BuildKeyChecksum,
    HardcodedChecksum,
}
