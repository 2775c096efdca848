namespace Orvane.Game.Engine.Shared;

/// <summary>What a thing is: its card, its name, its description. And what a guest is asked before going on.</summary>
public sealed partial class SharedManager
{
    public void ShowInformationOfObjectTypeSale(SaleType type, int id, int quantity = 0) => Pending.Note();
    public void ShowInformationOfObjectTypeCurrency(CurrencyType type, int id, int quantity = 0) => Pending.Note();

    /// <summary>The card of a reward or cost.</summary>
    public void ShowInfoPanel(OvResourceGroup reward) => Pending.Note();

    /// <summary>The card of an item, with a button when there is an action.</summary>
    public void ShowItemInfoPanel(ItemDesign? itemDesign, Action? buttonAction = null, string actionButtonText = "") => Pending.Note();

    public string GetNameForCurrencyTypeAndId(CurrencyType currencyType, int resourceId = 0) => Pending.Noted("");

    /// <summary>With colour tags around the number; adventure battles have a wording of their own.</summary>
    public string GetAbilityDescriptionString(SpecialAbilityType ability, bool adventure, double abilityStat) => Pending.Noted("");

    public SpriteDesign? GetStarbankSaleDesign() => Pending.Noted<SpriteDesign?>(null);
    public SpriteDesign? GetCurrentSaleSprite(bool characterProfile = false, string productId = "") => Pending.Noted<SpriteDesign?>(null);

    public void RequestRegisterAccount() => Pending.Note();
    public void RequestVerificationEmail() => Pending.Note();
    public void RequestVerificationEmailCompletion() => Pending.Note();

    /// <summary>Opens a letter to the support: a bug report (0), feedback (1) or a question about the account (2).</summary>
    public void UserSendEmail(int type) => Pending.Note();

    public string EmailEscapeURL(string url) => Uri.EscapeDataString(url);

    public string StripUnsupportedUnicodeChars(string text) => text;
    public string ParseLinebreaks(string text) => text.Replace("%0a", "\n", StringComparison.Ordinal);

    /// <summary>The digits of the number without its point: 1.25 is 125.</summary>
    public int ConvertDoubleDecimalsToInt(decimal num) => Pending.Noted(0);
}
