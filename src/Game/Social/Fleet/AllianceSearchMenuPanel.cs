namespace Orvane.Game.Social.Fleet;

/// <summary>Finds fleets by their names.</summary>
public sealed class AllianceSearchMenuPanel : MenuPanel
{
    private const int MostShown = 25;

    private TextField searchField = null!;
    private SceneObject loadingView = null!, nothingText = null!;
    private ScrollList resultList = null!;
    private int searches;

    /// <summary>Shows the best fleets before anybody types.</summary>
    public override void ShowMenu()
    {
        if (AllianceSearchMenuPanel.Shown != null)
        {
            Leave();
            return;
        }
        base.ShowMenu();
        Search("");
    }

    private void SearchAlliances() => Search(searchField.Value);

    private void Search(string name)
    {
        int search = ++searches;
        resultList.Show(Array.Empty<OvAlliance>());
        nothingText.Active = false;
        loadingView.Active = true;
        AllianceManager.Instance.SearchAlliances(this.WhileHere<List<OvAlliance>>(ended =>
        {
            // Another name was typed meanwhile.
            if (search != searches) return;
            loadingView.Active = false;
            List<OvAlliance> found = ended.Succeeded ? ended.Value : [];
            resultList.Show(found);
            nothingText.Active = ended.Succeeded && found.Count == 0;
            AlertController.ShowFailure(ended);
        }), name, 0, MostShown);
    }
}
