/*
 * Chooses between downloading and streaming; Download is 0, the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum DownloadType
{
    Download,
    Stream,
}
