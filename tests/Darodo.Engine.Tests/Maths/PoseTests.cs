/*
 * Pins down the conventions for rotations, node hierarchies and drawing between physics steps.
 * Forward is +Z, right is +X and up is +Y, and Euler angles are given in degrees as pitch, yaw and
 * roll.
 */
namespace Darodo.Engine.Tests;

public sealed class PoseTests : EngineTest
{
    [Theory]
    [InlineData(0, 90, 1, 0, 0)]
    [InlineData(90, 0, 0, -1, 0)]
    public void Yaw_turns_right_and_pitch_looks_down(float pitch, float yaw, float x, float y, float z) =>
        AssertNear(new(x, y, z), Rotations.FromEuler(pitch, yaw, 0).Apply(Direction.Forward));

    /// <summary>
    /// Negative angles come back as 0 to 360, so -20 reads as 340. At a pitch of 90, yaw and roll
    /// turn about the same axis, so the case uses a roll of 0.
    /// </summary>
    [Theory]
    [InlineData(10, 200, 30, 10, 200, 30)]
    [InlineData(-20, -90, -5, 340, 270, 355)]
    [InlineData(90, 40, 0, 90, 40, 0)]
    public void Euler_angles_read_back_within_a_turn(
        float p,
        float y,
        float r,
        float readP,
        float readY,
        float readR
    ) => AssertNear(new(readP, readY, readR), Rotations.FromEuler(p, y, r).ToEuler());

    [Fact]
    public void Degenerate_directions_are_harmless()
    {
        Assert.Equal(Vector3.Zero, new Vector3(1e-6f).Unit());
        Assert.Equal(Quaternion.Identity, Rotations.Facing(Vector3.Zero));
        Assert.Equal(0, Vectors.Angle(Vector3.Zero, -Vector3.One));
        // Facing straight up, and turning to the exact opposite, are the cases where the usual
        // cross product vanishes and gives no axis.
        AssertNear(Direction.Up, Rotations.Facing(Direction.Up).Apply(Direction.Forward));
        AssertNear(Direction.Left, Rotations.Between(Direction.Right, Direction.Left).Apply(Direction.Right));
    }

    [Fact]
    public void Reparenting_keeps_the_world_pose_and_the_child_then_follows()
    {
        var parent = new Node("Parent")
        {
            Position = new(5, 0, 0),
            Euler = new(0, 90, 0),
            LocalScale = new(2),
        };
        var child = new Node("Child") { Position = new(7, 0, 0) };

        child.SetParent(parent);
        // The child is 2 to the right of the parent, which faces right, and the parent's scale of
        // 2 halves that to 1 forward.
        AssertNear(Direction.Forward, child.LocalPosition);
        AssertNear(Direction.Forward, child.Forward);
        AssertNear(Vector3.One, child.WorldScale);

        parent.Turn(Direction.Up, 90);
        // The parent now faces back, so 1 * 2 along its forward leads from (5, 0, 0) to z = -2.
        AssertNear(new(5, 0, -2), child.Position);
    }

    [Fact]
    public void A_stepped_node_is_drawn_between_its_poses_but_not_across_a_teleport()
    {
        var node = new Node("Car") { Interpolated = true }.With(new Mover());
        var roof = node.AddChild("Roof", Direction.Up);

        // One step of 0.02 s fits and 0.005 s is left over, so drawing is a quarter of the way
        // from the old pose to the new.
        World.RunFrame(0.025f);
        AssertNear(new(0, 1, 1), roof.Position);
        AssertNear(new(0, 1, 0.25f), roof.DrawPosition);

        node.Position = new(9, 0, 0);
        AssertNear(new(9, 1, 0), roof.DrawPosition);
    }

    sealed class Mover : Component
    {
        protected override void OnPhysicsStep() => Node.Move(Direction.Forward);
    }
}
