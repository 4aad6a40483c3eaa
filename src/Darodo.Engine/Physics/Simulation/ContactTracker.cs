using Jitter2.Dynamics;

namespace Darodo.Engine;

/// <summary>Turns the library's contacts, which are per triangle, into events per pair of colliders.</summary>
sealed class ContactTracker(Jitter2.World world)
{
    readonly Dictionary<ulong, Collider> byShape = [];

    // A scraping car loses touch for single steps; ending at once would make one scrape ten collisions.
    readonly TouchLedger ledger = new(
        TouchEvent.ContactBegan,
        TouchEvent.ContactHeld,
        TouchEvent.ContactEnded,
        patience: 3
    );

    public void Watch(Collider collider, ulong firstId, int count = 1)
    {
        for (ulong id = firstId; id < firstId + (ulong)count; id++)
            byShape[id] = collider;
    }

    public void Forget(ulong firstId, int count = 1)
    {
        for (ulong id = firstId; id < firstId + (ulong)count; id++)
            byShape.Remove(id);
    }

    public void Collect()
    {
        foreach (ref var data in world.RawData.ActiveContacts)
        {
            Collect(ref data, data.Contact0, ContactData.MaskContact0);
            Collect(ref data, data.Contact1, ContactData.MaskContact1);
            Collect(ref data, data.Contact2, ContactData.MaskContact2);
            Collect(ref data, data.Contact3, ContactData.MaskContact3);
        }
    }

    public void Announce() =>
        ledger.Announce(
            static (a, b) => a.Owner is not { IsAsleep: false } && b.Owner is not { IsAsleep: false }
        );

    void Collect(ref ContactData data, in ContactData.Contact point, uint mask)
    {
        // A point that was solved but has broken since counts only if it pushed: it may be a mere forecast.
        // The low four bits of the mask say which points hold now, the next four which were solved in this step.
        bool isTouching =
            (data.UsageMask & mask) != 0 || ((data.UsageMask >> 4 & mask) != 0 && point.Impulse > 0);
        if (!isTouching)
            return;
        var (first, second) = (byShape[data.Key.Key1], byShape[data.Key.Key2]);
        ref var contact = ref ledger.Touch(first, second);
        contact.RelativeVelocity = VelocityOf(contact.Other) - VelocityOf(contact.Own);

        // The offsets date from before the step; a fixed body's still holds, a moving one's has travelled along.
        var position =
            first.Owner == null
                ? data.Body1.Data.Position + point.RelativePosition1
                : data.Body2.Data.Position + point.RelativePosition2;
        contact.Add(
            new ContactPoint(position, contact.Own == second ? point.Normal : -point.Normal),
            point.Impulse
        );
    }

    static Vector3 VelocityOf(Collider collider) => collider.Owner?.VelocityBeforeSolve ?? Vector3.Zero;
}
