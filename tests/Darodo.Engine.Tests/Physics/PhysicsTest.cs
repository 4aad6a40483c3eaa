/*
 * Builds the crates, cars and mesh strips that physics tests put into the world, and moves that
 * world on by fixed steps. Car starts from Crate and changes the body it gets back, while Floor
 * and Wall both go through Strip. The props only build nodes; motion comes from Step, so a test
 * sets poses and pushes before it and reads results after it.
 */
namespace Darodo.Engine.Tests;

/// <summary>The props of the physics tests.</summary>
public abstract class PhysicsTest : EngineTest
{
    protected static readonly Vector3 CarSize = new(1.9f, 0.9f, 4.4f);

    protected void Step(int count = 1)
    {
        for (int i = 0; i < count; i++)
            World.RunFrame(Clock.StepLength);
    }

    protected static RigidBody Crate(Vector3 position, Vector3? size = null, bool falls = true)
    {
        var node = new Node("Crate") { Position = position };
        node.Add(new CollisionBox { Size = size ?? Vector3.One });
        return node.Add(new RigidBody { Mass = 10, UsesGravity = falls });
    }

    protected static RigidBody Car(Vector3 position, Vector3 velocity)
    {
        var car = Crate(position, CarSize, falls: false);
        car.Mass = 1400;
        car.Velocity = velocity;
        car.Node.Require<Collider>().Surface = new SurfaceMaterial("Paint", friction: 0.05f);
        return car;
    }

    /// <summary>
    /// Across runs from x = 20 to -20, so across × along points up and the floor faces +y. Twenty
    /// quads of 10 cover z from -100 to 100.
    /// </summary>
    protected static CollisionMesh Floor() => Strip(new(20, 0, -100), new(-40, 0, 0), new(0, 0, 10), 20);

    /// <summary>Along z in the plane x = 0, facing -x.</summary>
    protected static CollisionMesh Wall(float height = 3) =>
        Strip(new(0, 0, -100), new(0, height, 0), new(0, 0, 4), 200, flip: true);

    static CollisionMesh Strip(Vector3 start, Vector3 across, Vector3 along, int quads, bool flip = false)
    {
        List<Vector3> points = [];
        List<int> indices = [];
        for (int i = 0; i <= quads; i++)
            points.AddRange(start + along * i, start + along * i + across);
        // Points come in pairs, so a quad uses i to i + 3, and its two triangles share the
        // diagonal from i + 1 to i + 2.
        for (int i = 0; i < 2 * quads; i += 2)
            indices.AddRange(i, i + 1, i + 2, i + 1, i + 3, i + 2);
        // Reversing the whole list turns the winding of each triangle, and with it the side the
        // mesh faces.
        if (flip)
            indices.Reverse();
        var mesh = new CollisionMesh();
        mesh.SetShape([.. points], [.. indices]);
        return new Node("Strip").Add(mesh);
    }

    /// <summary>Counts what it is told about touches.</summary>
    protected sealed class Feeler : Component
    {
        public int began,
            held,
            ended;
        public Contact first;

        /// <summary>
        /// Triggers raise began too, so a contact is kept here only if no touch of either kind came
        /// before it.
        /// </summary>
        protected override void OnContactBegan(Contact contact) => first = began++ == 0 ? contact : first;

        protected override void OnContactHeld(Contact contact) => held++;

        protected override void OnContactEnded(Contact contact) => ended++;

        protected override void OnTriggerBegan(Collider other) => began++;

        protected override void OnTriggerHeld(Collider other) => held++;

        protected override void OnTriggerEnded(Collider other) => ended++;
    }
}
