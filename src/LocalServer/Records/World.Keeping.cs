using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;

namespace Orvane.LocalServer;

/// <summary>How records are kept, each with its owner.</summary>
public sealed partial class World
{
    /// <summary>Keeps what belongs to nobody, such as the shop's sales. Any other record stays with its owner.</summary>
    public T Save<T>(T record) where T : OvObject
    {
        Save(record, FiledUnder(record) ?? Nobody);
        return record;
    }

    /// <summary>Deletes a record, whoever's it was.</summary>
    public void Delete(OvObject record) => Delete(record, FiledUnder(record) ?? Nobody);

    /// <summary>The record changes hands. What is aboard comes to the ship of its new owner.</summary>
    public T Give<T>(T record, Player to) where T : OvObject
    {
        if (record is OvItem item) item.ShipId = to.Ship.ShipId;
        else if (record is OvCharacter member) member.ShipId = to.Ship.ShipId;
        else if (record is OvRoom room) room.ShipId = to.Ship.ShipId;
        Write(record, to.OwnerOf(record.GetType()));
        return record;
    }

    internal void Save(OvObject record, int owner)
    {
        CheckOwner(record, owner);
        Write(record, owner);
    }

    private void Write(OvObject record, int owner)
    {
        Kind kind = Kind.Of(record);
        if (kind.IsTable)
            throw new InvalidOperationException($"{record.GetType().Name} is a row of the game's tables, which nobody changes.");
        if (kind.FaultOf(record) is { } fault)
            throw new InvalidOperationException($"{record.GetType().Name} {kind.IdOf(record)} can't be kept. {fault}");
        if (kind.IdOf(record) == 0) kind.SetId(record, NextId(owner));
        long id = kind.IdOf(record);
        Player? last = HolderOf(record);
        known[(kind.Name, id)] = (record, owner);
        if (kind.IsAboard) Version++;
        if (IsOnStage(owner)) return;
        if (Options.FindsForgottenSaves) saved[record] = record.Copy();
        Store.Write(kind.Name, id, owner, record.Serialize(), kind.MarkOf(record));
        int holder = HolderOf(record)!.Id;
        Note(holder, kind, id);
        if (last != null && last.Id != holder) Note(last.Id, kind, id, isLost: true);
        foreach (int viewer in ViewersOf(record)) Note(viewer, kind, id);
        changed.Add((kind.Name, id));
    }

    internal void Delete(OvObject record, int owner)
    {
        CheckOwner(record, owner);
        Kind kind = Kind.Of(record);
        Note(HolderOf(record)?.Id ?? owner, kind, kind.IdOf(record), isLost: true);
        foreach (int viewer in ViewersOf(record)) Note(viewer, kind, kind.IdOf(record), isLost: true);
        Remove(record, kind);
    }

    /// <summary>An old line makes way for a new one. Games that know it may keep it, so none is told.</summary>
    internal void Outdate(OvMessage line)
    {
        Store.ForgetChangesOf(Kind.Of(line).Name, line.MessageId);
        Remove(line, Kind.Of(line));
    }

    private void Remove(OvObject record, Kind kind)
    {
        Store.Delete(kind.Name, kind.IdOf(record));
        changed.Add((kind.Name, kind.IdOf(record)));
        known.Remove((kind.Name, kind.IdOf(record)));
        saved.Remove(record);
        if (kind.IsAboard) Version++;
    }

    /// <summary>The store belongs to the next answer from now on. What was looked up can still be read.</summary>
    internal void Close() => open = null;

    /// <summary>Finds the owner also of a record that was made anew under an id that is taken.</summary>
    private int? FiledUnder(OvObject record)
    {
        Kind kind = Kind.Of(record);
        long id = kind.IdOf(record);
        return id == 0 ? null : HolderIdOf(record) ?? Store.Find(kind.Name, id)?.Owner;
    }

    /// <summary>An id that came with a request may be anybody's.</summary>
    private void CheckOwner(OvObject record, int owner)
    {
        if (FiledUnder(record) is { } other && other != owner)
            throw new InvalidOperationException($"{record.GetType().Name} {Kind.Of(record).IdOf(record)} belongs to {other}, "
                + $"not to {owner}. If it is to change hands, use World.Give.");
    }

    /// <summary>Fails when a save was forgotten: otherwise that would only show after the next start, when the progress is gone.</summary>
    internal void FindForgottenSaves()
    {
        foreach ((OvObject record, OvObject last) in saved)
            if (!record.IsSame(last))
                throw new InvalidOperationException($"{record.GetType().Name} {Kind.Of(record).IdOf(record)} was changed "
                    + "but not saved. Save it, or change a copy.");
    }

    private List<T> Hold<T>(Kind kind, IReadOnlyList<Store.Row> rows) where T : OvObject =>
        [.. rows.Select(row =>
            (T)(known.TryGetValue((kind.Name, row.Id), out (OvObject Record, int Owner) entry) ? entry.Record : Remember(kind, row)))];

    private OvObject Remember(Kind kind, Store.Row row)
    {
        // Copying is much cheaper than reading the text again.
        OvObject read = row.Read(kind), record = read.Copy();
        known[(kind.Name, row.Id)] = (record, row.Owner);
        if (Options.FindsForgottenSaves) saved[record] = read;
        return record;
    }
}
