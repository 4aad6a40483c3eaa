/*
 * Switches the car between controller components. SetController fetches or adds the component for
 * the choice, enables it and disables the node's other controllers; HandOverTo then lets it take
 * over from the previous one and tells the parts below the node. The external choice has no
 * component, so the controllers are disabled and the throttles zeroed, while carController keeps
 * the last one.
 */
namespace Darodo.Racing;

// Which of the car's controllers drives it.
public sealed partial class KCCarDynamics
{
    public enum Controller
    {
        axis,
        mouse,
        mobile,
        ai,
        external,
    }

    public Controller controller;

    /// <summary>The last one chosen; none if the car has only ever been under external control.</summary>
    public KCCarController? carController;

    /// <summary>An unknown name changes nothing.</summary>
    public void SetController(string name)
    {
        if (Enum.IsDefined(typeof(Controller), name))
            SetController(Enum.Parse<Controller>(name));
    }

    public void SetController(Controller choice)
    {
        controller = choice;
        KCCarController? chosen = choice switch
        {
            Controller.axis => Node.GetOrAdd<KCAxisCarController>(),
            Controller.mouse => Node.GetOrAdd<KCMouseCarController>(),
            Controller.mobile => Node.GetOrAdd<KCMobileCarController>(),
            Controller.ai => Node.GetOrAdd<AICarController>(),
            _ => null,
        };
        // The chosen component was added above if it was missing, so this pass meets it and
        // enables it too.
        for (int i = 0; i < Node.Components.Count; i++)
        {
            if (Node.Components[i] is not KCCarController each)
                continue;
            each.Enabled = each == chosen;
            if (chosen == null)
                each.throttle = 0;
        }
        if (chosen == null)
            drivetrain?.throttle = 0;
        else
            HandOverTo(chosen);
    }

    void HandOverTo(KCCarController chosen)
    {
        if (chosen is KCMouseCarController)
            chosen.smoothInput = false;
        // Skipped for the first controller and when the same one is chosen again, as
        // FollowLiveEdits does on each step.
        if (carController is { } last && last != chosen)
            chosen.TakeOverFrom(last);
        carController = chosen;
        // Inactive parts are included so that they hold the current controller when they are
        // switched on.
        foreach (var part in Node.GetAllBelow<IFollowsController>(includeInactive: true))
            part.carController = chosen;
    }
}
