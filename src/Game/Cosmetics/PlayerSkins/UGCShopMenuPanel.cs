using Orvane.Game.Startup.Files;
using Orvane.Model.Rules;

namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>The shop of what other captains have made: skins for rooms, and stickers.</summary>
public sealed class UGCShopMenuPanel : MenuPanel
{
    /// <summary>How long the player may think before they write, and between two letters.</summary>
    private const float FirstSeconds = 5, NextSeconds = 1.5f;

    public Dropdown typeChoice = null!, sortChoice = null!;
    public Text nothingText = null!;
    public TextField searchField = null!;
    public Image orderIcon = null!;
    public ScrollList skinList = null!;
    public SceneObject searchingIndicator = null!, searchButton = null!, cancelButton = null!;

    private List<Skin> allUGCSkins = [];
    private bool isTurned;

    /// <summary>Seconds until the search begins.</summary>
    private float secondsLeft;

    private bool IsSearching => searchField.Object.Active;

    public override void ShowMenu()
    {
        base.ShowMenu();
        allUGCSkins = SkinManager.Instance.GetSkinDesigns().FindAll(SkinSearch.IsMadeByPlayer);
        this.Fetch(AssetDownloadHelper.FilesOf(allUGCSkins), UpdateSkinsDisplay);
    }

    public void UpdateSkinsDisplay()
    {
        secondsLeft = 0;
        searchingIndicator.Active = false;
        string search = IsSearching ? Names.Tidy(searchField.Value) : "";
        SkinSearch wanted = new((UGCTypeFilter)typeChoice.Value, (UGCSortFilter)sortChoice.Value, isTurned, search);
        Skin[] found = IsSearching && search.Length == 0 ? [] : [.. wanted.Choose(allUGCSkins)];
        skinList.Show(found);
        nothingText.Object.Active = found.Length == 0;
        nothingText.Value = (IsSearching && search.Length == 0
            ? "Write part of a name, of a set or of its maker." : "Nobody has made that yet.").Translate();
    }

    protected override void Update()
    {
        base.Update();
        if (secondsLeft <= 0) return;
        secondsLeft -= Stage.Clock.RealDelta;
        if (secondsLeft <= 0) UpdateSkinsDisplay();
    }

    private void FilterButtonPressed()
    {
        SoundManager.Click();
        UpdateSkinsDisplay();
    }

    private void ToggleSortOrder()
    {
        isTurned = !isTurned;
        orderIcon.Box.Scale = new(1, isTurned ? -1 : 1);
        FilterButtonPressed();
    }

    private void SearchButtonClicked()
    {
        searchField.Object.Active = !IsSearching;
        searchField.Value = "";
        searchButton.Active = !IsSearching;
        cancelButton.Active = IsSearching;
        if (IsSearching)
        {
            Stage.Selection.Select(searchField.Object);
            WaitForWords(FirstSeconds);
        }
        else UpdateSkinsDisplay();
    }

    private void SearchInput()
    {
        if (IsSearching) WaitForWords(NextSeconds);
    }

    private void WaitForWords(float seconds)
    {
        secondsLeft = seconds;
        searchingIndicator.Active = true;
        nothingText.Object.Active = false;
        skinList.Show(Array.Empty<Skin>());
    }

    private void HelpButtonClicked()
    {
        bool hasGuide = WebPages.Has(WebPage.SkinCreators);
        AlertController.ShowAlert(new("UGC".Translate(),
            "This menu lists all available User Generated Content that can be purchased. User Generated Content are approved skins that have been created by members of the Orvane community. A portion of the Ridudiv spent on purchasing these skins will go to the creator of the skin assets.".Translate()
            + (hasGuide ? "\n\n" + "Want to contribute as a UGC Creator? Tap the link below:".Translate() : ""),
            UrlString: hasGuide ? "UGC Webpage".Translate() : null, UrlLink: WebPages.AddressOf(WebPage.SkinCreators)));
    }
}
