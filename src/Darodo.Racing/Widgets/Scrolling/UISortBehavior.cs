/*
 * While enabled, gives the renderer's materials the widget's render queue plus queueOffset each
 * time the widget raises Queued.
 */
namespace Darodo.Racing;

/// <summary>Has the renderer on its node drawn right above a widget.</summary>
public sealed class UISortBehavior : Component
{
    public Widget widgetSortBy = null!;
    public int queueOffset = 1;

    Renderer m_renderer => field ??= Node.Require<Renderer>();

    protected override void OnEnabled()
    {
        widgetSortBy.EndsDrawCall = true;
        widgetSortBy.Queued += FollowWidget;
    }

    protected override void OnDisabled() => widgetSortBy.Queued -= FollowWidget;

    void FollowWidget()
    {
        // While the widget has no queue, the materials keep the one they have.
        if (widgetSortBy.RenderQueue is { } queue)
            foreach (var material in m_renderer.Materials)
                material.Queue = queue + queueOffset;
    }
}
