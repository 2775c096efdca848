using System.Collections;

namespace Orvane.Game.Galaxy;

/// <summary>Markers come by the clock: this asks for them when some are due.</summary>
public sealed partial class GalaxyManager
{
    private const float FirstWait = 15, Interval = 5;

    private Routine? generatorUpdateRoutine;
    private bool generatorUpdating;

    /// <summary>A map that is open shows the markers at once.</summary>
    public void UpdateMarkerDataFromServer()
    {
        generatorUpdating = true;
        OvsDebug.Log("Initiating Marker Generator Update...");
        DownloadMarkerData(MarkerUpdateComplete);
    }

    /// <summary>Where all tables come in one bundle, the server tells of new markers by itself.</summary>
    private void StampGenerators()
    {
        DateTime now = My.Now;
        foreach (StarSystemMarkerGenerator generator in markerGenerators.Rows) generator.LastUpdateTime = now;
        if (DesignTables.DownloadDesignType == DownloadDesignTypeEnum.Separate) generatorUpdateRoutine ??= Run(GeneratorUpdateRoutine());
    }

    private IEnumerator GeneratorUpdateRoutine()
    {
        yield return Yielders.Get(FirstWait);
        while (true)
        {
            yield return Yielders.Get(Interval);
            if (!generatorUpdating) CheckGeneratorsForUpdate();
        }
    }

    private void CheckGeneratorsForUpdate()
    {
        DateTime now = My.Now;
        bool isDue = false;
        foreach (StarSystemMarkerGenerator generator in markerGenerators.Rows)
        {
            if (now <= generator.NextUpdateIntervalDate) continue;
            generator.LastUpdateTime = now;
            isDue = true;
        }
        if (isDue) UpdateMarkerDataFromServer();
    }

    private void MarkerUpdateComplete(Outcome ended)
    {
        generatorUpdating = false;
        if (ended.Succeeded) OvsDebug.Log("Marker Generator Update completed.");
    }
}
