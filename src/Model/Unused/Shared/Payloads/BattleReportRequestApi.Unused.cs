namespace Orvane.Model.Shared.Payloads;

public sealed partial class BattleReportRequestApi
{
    /// <summary>Looks like the real thing and can't be read as one.</summary>
    public string ToFakeJson() => ToJson(Lookups.Current.PayloadKeys.Decoy);

    public static BattleReportRequestApi FromJson(string text) => Deciphered<BattleReportRequestApi>(text);
}
