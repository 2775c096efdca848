namespace Orvane.Game.Adventure;

public sealed partial class SituationManager
{
    public void ParseSituationDesigns(string xml) => designs.Parse(xml);

    /// <summary>A single design. One that is known already stays the same object: situations hold it.</summary>
    public void ParseSituationDesign(string xml) => UpdateSituationDesign(OvObject.Deserialize<SituationDesign>(xml));

    /// <summary>Reads what the server pushes while the game runs.</summary>
    public void ParseSituationDesignAsync(string xml) => UpdateSituationDesign(ReadPushed<SituationDesign>(xml));

    public void LoadSituationDesigns(Action<Outcome>? del) => designs.Load(del);
    public void DownloadSituationDesigns(Action<Outcome>? del) => designs.Download(del);

    private void UpdateSituationDesign(SituationDesign? design)
    {
        if (design == null) return;
        if (designs.Find(design.SituationDesignId) is { } known) known.MapFrom(design);
        else designs.Add(design);
    }

    public void ParseSituation(string xml) => GameHooks.Current.Keep(xml);
    public void ParseSituations(string xml) => GameHooks.Current.Keep(xml);
}
