namespace Darodo.Engine;

// These reach every component, enabled or not, on a collider's node and on its body's, after the step.
public abstract partial class Component
{
    protected virtual void OnContactBegan(Contact contact) { }

    /// <summary>Every further step of a contact, unless both sides are at rest.</summary>
    protected virtual void OnContactHeld(Contact contact) { }

    /// <summary>Also when the other collider was switched off or destroyed. Carries the last points.</summary>
    protected virtual void OnContactEnded(Contact contact) { }

    protected virtual void OnTriggerBegan(Collider other) { }

    /// <summary>Every further step of an overlap.</summary>
    protected virtual void OnTriggerHeld(Collider other) { }

    /// <summary>Also when the other collider was switched off or destroyed.</summary>
    protected virtual void OnTriggerEnded(Collider other) { }

    internal void Receive(TouchEvent touch, in Contact contact)
    {
        switch (touch)
        {
            case TouchEvent.ContactBegan:
                OnContactBegan(contact);
                break;
            case TouchEvent.ContactHeld:
                OnContactHeld(contact);
                break;
            case TouchEvent.ContactEnded:
                OnContactEnded(contact);
                break;
            case TouchEvent.TriggerBegan:
                OnTriggerBegan(contact.Other);
                break;
            case TouchEvent.TriggerHeld:
                OnTriggerHeld(contact.Other);
                break;
            case TouchEvent.TriggerEnded:
                OnTriggerEnded(contact.Other);
                break;
        }
    }
}
