/*
 * Gives derived responses an error code and a message that starts empty.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis;

public abstract class BaseResponseApi : BaseApi
{
    public ErrorCode ErrorCode { get; set; }

    public string ErrorMessage { get; set; } = "";
}
