/*
 * Answers with no more than the inherited error code and message.
 */
namespace Orvane.Model.Shared.Apis.Tools;

public sealed class SendDesignResponseApi : EngineToolResponseApi;
