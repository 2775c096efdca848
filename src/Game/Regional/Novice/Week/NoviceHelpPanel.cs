namespace Orvane.Game.Regional.Novice.Week;

/// <summary>Explains one of the activities of the first seven days. Its template has a text for each, in the order of their ids.</summary>
public sealed class NoviceHelpPanel : MenuPanel<ActivityID>
{
    private const string Indent = "\u00A0\u00A0";

    private readonly Text[] helpTexts = [];

    protected override ActivityID Usual => ActivityID.NovicePasses;

    public override void ShowMenu()
    {
        if (NoviceActivityManager.Instance.getNoviceProfileDic.GetValueOrDefault((int)Subject)?.Title is { } title)
            titleText!.Value = title;
        for (int i = 0; i < helpTexts.Length; i++) helpTexts[i].Object.Active = i == Subject - ActivityID.NoviceTripleRecharge;
        base.ShowMenu();
    }

    protected override void Start()
    {
        Text manual = helpTexts[ActivityID.NovicePasses - ActivityID.NoviceTripleRecharge];
        manual.Value = Indent + manual.Value;
    }
}
