namespace Orvane.Game.Adventure;

/// <summary>Events that hold for the whole galaxy, or for the player, for a while.</summary>
public sealed partial class SituationManager : DesignManager<SituationManager>
{
    private readonly DesignTable<SituationDesign> designs;
    private readonly OrderedDictionary<int, Situation> situations = [];
    private Situation[] active = [];

    public SituationManager() => designs = Table("SituationDesigns", SituationDesignContainer.LoadFromText,
        all => all.SituationDesignContainer, design => design.SituationDesignId);

    public List<SituationDesign> SituationDesigns => [.. designs.Rows];
    public IReadOnlyList<Situation> Situations => situations.Values;

    public SituationDesign? GetSituationDesignById(int designId) => designs.Find(designId);

    /// <summary>
    /// Situations that hold now. One that begins within two minutes counts already. It is the same list until others hold.
    /// </summary>
    public Situation[] GetActiveSituations()
    {
        int same = 0;
        for (int i = 0; i < situations.Count; i++)
        {
            Situation situation = situations.GetAt(i).Value;
            if (!IsActive(situation)) continue;
            if (same == active.Length || active[same] != situation) return active = [.. situations.Values.Where(IsActive)];
            same++;
        }
        return same == active.Length ? active : active = [.. active.Take(same)];
    }

    /// <summary>A situation that is known already stays the same object: others hold it.</summary>
    public void UpdateSituation(Situation situation)
    {
        if (!situations.TryAdd(situation.SituationId, situation)) situations[situation.SituationId].MapFrom(situation);
    }

    private static bool IsActive(Situation situation) =>
        situation.EndDate > My.Now && situation.FromDate < My.Now.AddMinutes(2) && situation.RemainingCount > 0;

    public void ClearSituationData() => situations.Clear();

    /// <summary>Brings all of the player's, in place of those that are known.</summary>
    public void DownloadSituations(Action<Outcome>? del) =>
        Send(Request.Get("/SituationService/ListSituations").Timed().Authorized(), del, reply =>
        {
            if (reply.IsRefused) return;
            ClearSituationData();
            reply.Keep();
        }, "ListSituations");
}
