/*
 * Build hangs one EffectZones on the scene, with a list of zones in which the open air comes first
 * and each tunnel follows. At both ends of a tunnel it places a boundary that names the zones
 * before and after it by their places in that list. A zone is a node with fog and a general light,
 * indoor boxes over all tunnels, and pools of light that differ between open air and tunnel. Each
 * light gets its values through Describing.
 */
namespace Darodo.Content;

/// <summary>Divides a lap into the open air and its tunnels, and describes the light on the cars in each.</summary>
static class AtmosphereZones
{
    /// <summary>
    /// A place in effectControls, so the open-air zone must stay first in that list.
    /// </summary>
    const int OpenAir = 0;
    /// <summary>
    /// Measured along the course. A lamp's pool has a radius of 0.45 of this, 11.7, so pools 26
    /// apart leave a darker gap of 2.6 between them.
    /// </summary>
    const float LampSpacing = 26;
    const float GlowSpacing = 110;
    /// <summary>
    /// Also the margin kept from tunnels, so that a coloured glow does not spill into one.
    /// </summary>
    const float GlowRadius = 30;

    public static void Build(RaceScene scene)
    {
        var track = scene.Track;
        var node = scene.Root.AddChild("Effect zones");
        // The zones are passed as functions that build their nodes. The list must exist before the
        // loop below, which adds the tunnels to it.
        var zones = node.Add(
            new EffectZones
            {
                skyBox = scene.Sky,
                currentSkyBoxColor = track.Atmosphere.Fog,
                beautyZoneIndx = OpenAir,
                // Quick enough for each lamp of a tunnel to show on the paint.
                lowDumping = 3,
                highDumping = 16,
                effectControls = [new(() => OpenAirZone(track))],
            }
        );
        foreach (var tunnel in track.Tunnels)
        {
            // Read before the zone is added, so it equals the place the zone is about to take: 1
            // for the first tunnel, 2 for the second.
            int id = zones.effectControls.Count;
            zones.effectControls.Add(new(() => TunnelZone(track, tunnel)));
            AddBoundary(tunnel.From, OpenAir, id);
            AddBoundary(tunnel.To, id, OpenAir);
        }

        // The order of the two ids follows rising distance along the course: open air to tunnel at
        // From, tunnel to open air at To.
        void AddBoundary(float distance, int before, int after) =>
            node.AddChild("Boundary", track.Course.PointAt(distance))
                .Add(new EffectZoneController { previousZoneID = before, nextZoneID = after });
    }

    static Node OpenAirZone(Track track)
    {
        var air = track.Atmosphere;
        var zone = Zone("Open air", track, air.FogDensity);
        var glows = PlaceStyle.Of(track).Glows;
        var places = track
            .Course.Whole.Every(GlowSpacing)
            .SkipLast(1)
            .Where(distance => !track.Tunnels.Any(tunnel => tunnel.Grown(GlowRadius).Holds(distance)));
        // Without this check, a place that has no glows would divide by zero in the remainder
        // below. Places are numbered after those near tunnels are dropped, so the colours still
        // take strict turns.
        if (glows.Length > 0)
            foreach (var (i, distance) in places.Index())
                AddPool(
                    zone,
                    track.Course.PointAt(distance),
                    GlowRadius,
                    air with
                    {
                        Sun = glows[i % glows.Length].Shaded(0.85f),
                        SunHeight = 40,
                    }
                );
        return zone;
    }

    static Node TunnelZone(Track track, Stretch tunnel)
    {
        var air = track.Atmosphere;
        // Thicker air, so that the far mouth shines with the colour of the sky.
        var zone = Zone("Tunnel", track, air.FogDensity * 1.5f);
        // Growing by a negative length shortens the stretch by 13 at each end, which keeps the
        // first and last pools, 11.7 in radius, inside the mouths.
        foreach (float distance in tunnel.Grown(-LampSpacing / 2).Every(LampSpacing))
            AddPool(
                zone,
                track.Course.PointAt(distance),
                LampSpacing * 0.45f,
                air.Indoors with
                {
                    Sun = air.TunnelLight,
                }
            );
        return zone;
    }

    /// <summary>Every zone knows every roof, since a boundary is only as exact as the nearest waypoint.</summary>
    static Node Zone(string name, Track track, float fogDensity)
    {
        // The general light is the open-air one even in a tunnel's zone. The indoor light comes
        // from the roof boxes added below.
        var air = track.Atmosphere;
        var zone = new Node(name).With(
            new EffectsAtmosfericScripting
            {
                _fogOnOff = true,
                _fogMode = air.FogMode,
                _fogValue = fogDensity,
                _fogColor = air.Fog,
                skyBoxFogColor = air.Fog,
            },
            Describing(air, new ZoneLight { openAirGlobal = true, check2D = false })
        );
        foreach (var tunnel in track.Tunnels)
            AddRoof(zone, track, tunnel);
        return zone;
    }

    static void AddPool(Node zone, Vector3 centre, float radius, Atmosphere air) =>
        zone.AddChild("Pool of light", centre).Add(Describing(air, new StrictLight { radius = radius }));

    /// <summary>A chain of boxes, low enough to spare a road that crosses overhead.</summary>
    static void AddRoof(Node zone, Track track, Stretch tunnel)
    {
        var course = track.Course;
        var joints = tunnel.Every(20);
        // Pairs each joint with the next, so there is one box fewer than joints, and a stretch
        // with a single joint gets none.
        foreach (var (from, to) in joints.Zip(joints.Skip(1)))
        {
            float middle = (from + to) / 2;
            var box = zone.AddChild("Roof", course.PointAt(middle));
            // The heading is flattened, so the box stays level where the road climbs.
            box.Rotation = Rotations.Facing(course.PoseAt(middle).Forward.Flat());
            // Longer than its share, or the chain would gape on the outside of a bend.
            var sides = new Vector3(2 * course.WallAt(middle) + 2, 10, to - from + 5);
            // Joints at 100 and 120 give a box centred on 110 and 25 long, reaching 2.5 past each
            // joint. Its width goes 1 beyond the wall on either side.
            box.Add(
                Describing(
                    track.Atmosphere.Indoors,
                    new StrictLight
                    {
                        isGlobal = true,
                        isSircleShape = false,
                        sides = sides,
                    }
                )
            );
        }
    }

    static T Describing<T>(Atmosphere air, T light)
        where T : LightController
    {
        // Dividing by the controller's gains, here and for the ambient colour, offsets them, so
        // the atmosphere's colours can be given at their intended strength.
        light.diffuseIntensity = 1 / LightController.DiffuseGain;
        light.diffuseColor = air.Sun;
        light.ambientColor = air.AmbientSky.Shaded(1 / LightController.AmbientGain);
        // The light's direction runs from the sun to the ground, opposite to TowardsSun.
        light.lightDir = -air.TowardsSun;
        light.specularColor = Color.White;
        light.specularStrength = 1;
        return light;
    }
}
