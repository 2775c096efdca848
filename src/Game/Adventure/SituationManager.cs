namespace Orvane.Game.Adventure;

/// <summary>Events that hold for the whole galaxy, or for the player, for a while.</summary>
public sealed class SituationManager : DesignManager<SituationManager>
{
    private readonly DesignTable<SituationDesign> designs;
    private readonly Dictionary<int, Situation> situations = [];

    public SituationManager() => designs = Table("SituationDesigns", SituationDesignContainer.LoadFromText,
        all => all.SituationDesignContainer, design => design.SituationDesignId);

    public SituationDesign? GetSituationDesignById(int designId) => designs.Find(designId);

    /// <summary>Those that hold now; one that begins within two minutes counts already.</summary>
    public List<Situation> GetActiveSituations()
    {
        DateTime now = SharedManager.Instance.CurrentTime();
        return [.. situations.Values.Where(situation =>
            situation.EndDate > now && situation.FromDate < now.AddMinutes(2) && situation.RemainingCount > 0)];
    }

    /// <summary>Adds and renews. Those that are missing in the list stay.</summary>
    public void ParseSituations(string xml) => Pending.Note();

    public void ParseSituation(string xml) => Pending.Note();
    public void ClearSituationData() => situations.Clear();
    public void DownloadSituations(OvsDownloadCompletionHandler? del) =>
        Send(Request.Get("/SituationService/ListSituations").Timed().Authorised(), reply => reply.Each("Situations", ParseSituations), del);

    public void LoadSituationDesigns(OvsDownloadCompletionHandler? del) => designs.Load(del);
    public void DownloadSituationDesigns(OvsDownloadCompletionHandler? del) => designs.Download(del);
}
