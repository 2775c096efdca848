namespace Orvane.Model.Shared.Payloads;

public sealed partial class OldBattleReportRequestApi
{
    public static OldBattleReportRequestApi FromJson(string text) => Deciphered<OldBattleReportRequestApi>(text);
}
