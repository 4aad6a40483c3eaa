/*
 * Lists the bindings and lets the player change them through ConfigControls, which owns the
 * working set. Enabling the screen rebuilds the rows; a click on one opens the overlay and starts
 * the listening, and the static events of ConfigControls report the outcome. Row i stands for the
 * GameKeys value i, which also indexes the names and the bindings, so the order of the rows must
 * not change.
 */
namespace Darodo.Racing;

/// <summary>The bindings screen: a row for each action. Edits count only once they are confirmed.</summary>
public sealed class ConfigureControlsView : Component
{
    const int TopRow = 240;
    const int RowPitch = 90;

    /// <summary>Makes a node with a <see cref="ConfigButtonEntry"/>.</summary>
    public Template rowTemplate = null!;
    public Node t_waitingForKey = null!;

    /// <summary>On the overlay: why a key was refused.</summary>
    public Label l_refusal = null!;
    public ConfigControls configControls = null!;
    public readonly List<ConfigButtonEntry> buttonEntries = [];

    GameControls Controls => configControls.gameControls;

    public void Init()
    {
        // Comes first because UpdateButtons reads the set made here, freshly loaded from the
        // stored bindings.
        configControls.Init();
        t_waitingForKey.Active = false;
        foreach (var entry in buttonEntries)
            entry.Node.Destroy();
        // Rows left in the list would push the new ones off their action's index.
        buttonEntries.Clear();
        for (int i = 0; i < GameControls.names.Length; i++)
        {
            var entry = rowTemplate.Instantiate(Node).Require<ConfigButtonEntry>();
            // Row 0 sits at 240, row 1 at 150 and row 6 at -300.
            entry.Node.LocalPosition = new Vector3(0, TopRow - RowPitch * i, 0);
            entry.configView = this;
            buttonEntries.Add(entry);
        }
        UpdateButtons();
    }

    public void UpdateButtons()
    {
        var texts = Strings.Instance;
        for (int i = 0; i < buttonEntries.Count; i++)
        {
            var action = (GameKeys)i;
            buttonEntries[i]
                .UpdateData(
                    texts.get_u(GameControls.names[i]),
                    KeyPrompt.NameOf(Controls.gameKeys[i]),
                    KeyPrompt.PadNameOf(Controls, action),
                    action
                );
        }
    }

    public void StartKeyListening(GameKeys gameKey)
    {
        configControls.StartKeyListening(gameKey);
        l_refusal.Text = "";
        t_waitingForKey.Active = true;
    }

    /// <summary>Leaves the action as it was.</summary>
    public void StopListening()
    {
        // Set directly, so keySet is not raised.
        configControls.keyWaiting = GameKeys.None;
        t_waitingForKey.Active = false;
    }

    /// <summary>
    /// Load also resets the static copies, which edits change before they are confirmed.
    /// </summary>
    public void CancelClicked() => Controls.Load();

    /// <summary>
    /// Saving raises controlsChanged, which makes each GameControls not yet disposed reload.
    /// </summary>
    public void ConfirmClicked() => Controls.Save();

    public void DefaultsClicked()
    {
        Controls.Defaults();
        UpdateButtons();
    }

    protected override void OnEnabled()
    {
        Init();
        ConfigControls.keySet += KeySet;
        ConfigControls.keyRefused += KeyRefused;
        Keyboard.LayoutChanged += UpdateButtons;
    }

    protected override void OnDisabled()
    {
        ConfigControls.keySet -= KeySet;
        ConfigControls.keyRefused -= KeyRefused;
        Keyboard.LayoutChanged -= UpdateButtons;
    }

    /// <summary>
    /// Also raised when Escape ends the listening with nothing changed.
    /// </summary>
    void KeySet()
    {
        t_waitingForKey.Active = false;
        UpdateButtons();
    }

    /// <summary>
    /// ConfigControls goes on waiting after a refusal, so the overlay stays open for another key.
    /// </summary>
    void KeyRefused(Key key, string use) =>
        l_refusal.Text = string.Format(
            Strings.Instance.get_o("bindings_taken"),
            KeyPrompt.NameOf(key),
            Strings.Instance.get_o(use)
        );
}
