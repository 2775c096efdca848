/*
 * Adds nothing to BaseRequestApi but a type to derive from.
 */
namespace Orvane.Model.Shared.Apis.Tools;

public class StatsRequestApi : BaseRequestApi;
