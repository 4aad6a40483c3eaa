namespace Darodo.Menus;

/// <summary>While its node is shown, the screen's back button closes that node instead of leaving the screen.</summary>
public sealed class BackFunctionChanger : Component
{
    public Node? goActivate;
    public TopBarAdd topBarAdd = null!;

    public TopBar GetTopBar() => topBarAdd.GetTopBar();

    protected override void OnEnabled() => GetTopBar().SetBackFunctionality(Node, goActivate);

    protected override void OnDisabled() => topBarAdd.topBarData?.SetBackFunctionalityBack();
}
