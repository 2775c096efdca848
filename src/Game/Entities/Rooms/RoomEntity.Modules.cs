namespace Orvane.Game.Entities.Rooms;

/// <summary>The modules of the room.</summary>
public partial class RoomEntity
{
    [NoSync] private int arranged;

    /// <summary>Changes with the modules in the room.</summary>
    private int MarkOfModules
    {
        get
        {
            HashCode mark = new();
            foreach (OvItem module in Room?.ModuleItems ?? []) mark.Add((module.ItemId, module.ItemDesignId));
            return mark.ToHashCode();
        }
    }

    /// <summary>Builds them anew from the record.</summary>
    public void ArrangeModules()
    {
        BuildModules();
        arranged = MarkOfModules;
    }

    /// <summary>Builds the modules anew when the record has others.</summary>
    protected void FollowModules()
    {
        if (arranged != MarkOfModules) ArrangeModules();
    }

    private void BuildModules()
    {
        modules.Clear();
        if (Figure?.moduleContainer is { } pictures) SharedManager.Instance.DestroyAllChildObjects(pictures);
        if (Room is not { ModuleItems.Count: > 0 } room) return;
        room.RearrangeModulesByPriority();
        for (int slot = 0; slot < room.ModuleItems.Count; slot++)
        {
            // A module that nobody knows leaves its place empty.
            if (room.ModuleItems[slot] is not { ItemDesign: { } design } item) continue;
            ModuleEntity module = CreateModule(item);
            module.Id = slot;
            module.InitializeModule(item, this, slot);
            module.Object?.Name = $"{Object?.Name}Module{(design.IsDestroyed ? "(Destroyed)" : "")}"
                + $"-{design.ItemDesignName}-{item.ItemId}-{slot}({design.Priority})";
            modules.Add(module);
        }
    }

    public void ActivateAllModules()
    {
        foreach (ModuleEntity module in modules) module.Object?.Active = true;
    }

    /// <summary>Makes the entity of a module; on a ship at home and in battle it is one of their own.</summary>
    public virtual ModuleEntity CreateModule(OvItem moduleItem) => new();
}
