using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>Remembers which pairs of colliders touch from step to step, and tells their components.</summary>
/// <param name="patience">The steps without a touch after which a pair has parted.</param>
sealed class TouchLedger(TouchEvent began, TouchEvent held, TouchEvent ended, int patience)
{
    // Sorted by key, so that events come in the same order in every run.
    readonly List<Entry> entries = [];

    public bool Knows(Collider a, Collider b) => Find(Key(a, b)) >= 0;

    /// <summary>Notes a touch in this step. The contact is seen from the collider that was enabled first.</summary>
    public ref Contact Touch(Collider a, Collider b)
    {
        if (a.Ordinal > b.Ordinal)
            (a, b) = (b, a);
        long key = Key(a, b);
        int index = Find(key);
        if (index < 0)
            entries.Insert(index = ~index, new Entry { Key = key, IsNew = true });
        ref var entry = ref CollectionsMarshal.AsSpan(entries)[index];
        if (!entry.IsTouching)
            entry.Contact = new Contact(a, b);
        entry.IsTouching = true;
        return ref entry.Contact;
    }

    /// <param name="isResting">Whether a pair that was not looked at in this step still counts as touching.</param>
    public void Announce(Func<Collider, Collider, bool>? isResting = null)
    {
        int kept = 0;
        foreach (ref var entry in CollectionsMarshal.AsSpan(entries))
            if (Announce(ref entry, isResting))
                entries[kept++] = entry;
        entries.RemoveRange(kept, entries.Count - kept);
    }

    bool Announce(ref Entry entry, Func<Collider, Collider, bool>? isResting)
    {
        var (own, other) = (entry.Contact.Own, entry.Contact.Other);
        bool bothExist = own.IsLive && other.IsLive && Key(own, other) == entry.Key;
        if (bothExist && entry.IsTouching)
        {
            TellBoth(entry.IsNew ? began : held, entry.Contact);
            entry.IsNew = false;
            entry.IsTouching = false;
            entry.Misses = 0;
            return true;
        }
        if (bothExist && (isResting?.Invoke(own, other) == true || ++entry.Misses < patience))
            return true;
        if (!entry.IsNew)
            TellBoth(ended, entry.Contact);
        return false;
    }

    static void TellBoth(TouchEvent touch, in Contact contact)
    {
        Tell(touch, contact);
        Tell(touch, contact.FromOtherSide());
    }

    static void Tell(TouchEvent touch, in Contact contact)
    {
        var node = contact.Own.Node;
        var bodyNode = contact.Own.Owner?.Node;
        Tell(node, touch, contact);
        if (bodyNode != null && bodyNode != node)
            Tell(bodyNode, touch, contact);
    }

    static void Tell(Node node, TouchEvent touch, in Contact contact)
    {
        for (int i = 0; i < node.Components.Count && node.ActiveInTree; i++)
        {
            var component = node.Components[i];
            try
            {
                component.Receive(touch, contact);
            }
            catch (Exception error)
            {
                Log.Error(error, component);
            }
        }
    }

    static long Key(Collider a, Collider b) =>
        ((long)Math.Min(a.Ordinal, b.Ordinal) << 32) + Math.Max(a.Ordinal, b.Ordinal);

    int Find(long key) => CollectionsMarshal.AsSpan(entries).BinarySearch(new Wanted(key));

    struct Entry
    {
        public long Key;
        public Contact Contact;
        public bool IsNew;
        public bool IsTouching;
        public int Misses;
    }

    readonly struct Wanted(long key) : IComparable<Entry>
    {
        public int CompareTo(Entry entry) => key.CompareTo(entry.Key);
    }
}
