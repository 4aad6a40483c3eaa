/*
 * Stacks opened pages with their predecessors. GoBack drops the newest and gives its predecessor,
 * which may be null, as is the result on an empty stack. Init must run before instance is used.
 */
namespace Darodo.Spare;

/// <summary>Remembers the pages that were opened, for going back.</summary>
public sealed class PageSystem : Component
{
    public enum PageType
    {
        Full,
        Part,
    }

    public readonly record struct Page(Node page, Node? prevPage, PageType type = PageType.Full);

    public static PageSystem? instance { get; private set; }

    readonly Stack<Page> pages = [];

    public void Init() => instance = this;

    public void GoToPage(Node page, Node? prevPage) => pages.Push(new(page, prevPage));

    public Node? GoBack() => pages.TryPop(out var newest) ? newest.prevPage : null;

    protected override void OnDestroyed() => instance = null;
}
