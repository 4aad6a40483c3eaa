namespace Darodo.Engine;

// These reach every component of the node whose hit box is under the pointer, disabled components too.
public abstract partial class Component
{
    /// <summary>The button went down on the node, or came up again anywhere.</summary>
    protected internal virtual void OnPressed(bool down) { }

    /// <summary>Pressed and released on the node without a drag.</summary>
    protected internal virtual void OnClicked() { }

    /// <summary>After the second of two quick clicks.</summary>
    protected internal virtual void OnDoubleClicked() { }

    /// <summary>The held pointer moved by this many screen pixels.</summary>
    protected internal virtual void OnDragged(Vector2 distance) { }

    protected internal virtual void OnHovered(bool over) { }
}
