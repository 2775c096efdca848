namespace Orvane.Runtime;

/// <summary>Looks once a frame whether what components show is still as they show it.</summary>
internal sealed class Followers(Stage stage)
{
    private readonly List<Entry> all = [];

    public void Add(Component owner, Action look)
    {
        Entry entry = new(owner, look);
        all.Add(entry);
        Call(entry);
    }

    public void Step()
    {
        // Once a frame, not for each of the thousands that go with a scene.
        all.RemoveAll(static entry => entry.Owner.IsDestroyed);
        // One that comes into being meanwhile has looked already.
        int count = all.Count;
        for (int i = 0; i < count; i++)
            if (all[i].Owner.IsRunning) Call(all[i]);
    }

    /// <summary>What fails frame after frame is reported once.</summary>
    private void Call(Entry entry)
    {
        try
        {
            entry.Look();
            entry.IsFaulty = false;
        }
        catch (Exception error) when (entry.IsFaulty || stage.Handles(error))
        {
            entry.IsFaulty = true;
        }
    }

    private sealed class Entry(Component owner, Action look)
    {
        public Component Owner => owner;
        public Action Look => look;
        public bool IsFaulty { get; set; }
    }
}
