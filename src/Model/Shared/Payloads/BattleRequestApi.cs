/*
 * Gives requests about battles a common base, whose enciphering comes from EncipheredApi.
 */
namespace Orvane.Model.Shared.Payloads;

public abstract class BattleRequestApi : EncipheredApi;
