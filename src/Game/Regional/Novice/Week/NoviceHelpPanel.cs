namespace Orvane.Game.Regional.Novice.Week;

/// <summary>Explains one of the activities of the first seven days. Its template has a text for each, in the order of their ids.</summary>
public sealed class NoviceHelpPanel : MenuPanel<ActivityID>
{
    private readonly SceneObject[] helpTexts = [];

    protected override ActivityID Usual => ActivityID.NovicePasses;

    public override void ShowMenu()
    {
        if (NoviceActivityManager.Instance.getNoviceProfileDic.GetValueOrDefault((int)Subject)?.Title is { } title)
            titleText!.Value = title;
        for (int i = 0; i < helpTexts.Length; i++) helpTexts[i].Active = i == Subject - ActivityID.NoviceTripleRecharge;
        base.ShowMenu();
    }
}
