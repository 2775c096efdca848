/*
 * Passes the error code and message of BaseResponseApi on to tool responses.
 */
namespace Orvane.Model.Shared.Apis.Tools;

public class EngineToolResponseApi : BaseResponseApi;
