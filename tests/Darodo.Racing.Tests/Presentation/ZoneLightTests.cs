/*
 * Checks how a ZoneLight mixes its own light with the StrictLight regions on its child nodes, and
 * where a region begins and ends. Zone builds the node tree, and the tests ask GetLightController
 * for the light at a point. Expected intensities are 2.5 times the ones set: 0.4 gives 1, 2 gives
 * 5 and 4 gives 10. The last test uses a region without a zone.
 */
namespace Darodo.Racing.Tests.Presentation;

public sealed class ZoneLightTests : GameTest
{
    static ZoneLight Zone(params (Vector3 Centre, StrictLight Region)[] regions)
    {
        var zone = new Node("Zone");
        foreach (var (centre, region) in regions)
            zone.AddChild("Region", centre).Add(region);
        return zone.Add(
            new ZoneLight
            {
                diffuseIntensity = 0.4f,
                ambientColor = new(0.1f, 0.2f, 0.4f),
                openAirGlobal = true,
            }
        );
    }

    static Vector3 At(float x) => new(x, 0, 0);

    /// <summary>
    /// At -5 the lamp and the zone count half each: (5 + 1) / 2 = 3. At 8 the first lamp has faded
    /// to 0.2 * 5 + 0.8 * 1 = 1.8 and the second enters with its full 10, with weights 8 and 7.
    /// </summary>
    [Theory]
    [InlineData(0, 5)] // the first lamp's centre
    [InlineData(-5, 3)] // halfway out to the zone's own light
    [InlineData(8, (8 * 1.8f + 7 * 10) / 15)] // both lamps, each weighed by its distance
    [InlineData(40, 1)]
    public void Local_regions_blend_with_the_zone_and_each_other(float x, float intensity)
    {
        var zone = Zone(
            (At(0), new() { radius = 10, diffuseIntensity = 2 }),
            (At(15), new() { radius = 10, diffuseIntensity = 4 })
        );
        // A height of 99 would be out of reach of both lamps if it counted.
        var light = zone.GetLightController(new(x, 99, 0));
        Assert.Equal(intensity, light.diffuseIntensity, 0.001f);
        Assert.True(light.openAirGlobal);
    }

    [Fact]
    public void The_first_global_region_replaces_the_zone_and_decides_about_the_roof()
    {
        var zone = Zone(
            (
                At(0),
                new()
                {
                    isGlobal = true,
                    isSircleShape = false,
                    sides = new(4, 2, 20),
                    diffuseIntensity = 2,
                }
            ),
            (
                At(0),
                new()
                {
                    isGlobal = true,
                    radius = 9,
                    diffuseIntensity = 4,
                    openAirGlobal = true,
                }
            ),
            (At(-1), new() { radius = 0.5f, openAirGlobal = true })
        );
        // Height counts from here on. The box is 2 high around 0, so a point at height 1 is
        // already outside it and falls to the second global region, about 8.1 from its centre and
        // within its radius of 9.
        zone.check2D = false;
        Assert.Equal(5, zone.GetLightController(new(1, 0, 8)).diffuseIntensity);
        Assert.Equal(10, zone.GetLightController(new(1, 1, 8)).diffuseIntensity);
        // The other two regions here are open to the air; the answer comes from the first global
        // one, which is not.
        Assert.False(zone.GetLightController(At(-1)).openAirGlobal);
        Assert.Equal(0.8f, zone.GetLightController(At(50)).ambientColor.B, 0.001f);
    }

    [Fact]
    public void Regions_that_all_weigh_nothing_give_the_first_one()
    {
        var zone = Zone(
            (At(0), new() { radius = 5, diffuseIntensity = 2 }),
            (At(0), new() { radius = 5, diffuseIntensity = 4 })
        );
        // The point is at distance 0 from both centres, so weights taken from distance add up to 0
        // and cannot be divided by.
        Assert.Equal(5, zone.GetLightController(At(0)).diffuseIntensity);
    }

    [Fact]
    public void A_polygon_is_drawn_and_tested_where_its_node_puts_it()
    {
        var region = new Node("Region") { Position = At(100), LocalScale = new(2) }.Add(
            new StrictLight
            {
                isPolygon = true,
                polygonPoints = [At(0), At(5), new(0, 0, 5)],
                selectedPoint = 9,
            }
        );
        // In the node's own space the points are (3, 1) and (3, 3). The slanted edge runs where x
        // + z = 5, so 4 is inside and 6 is outside.
        Assert.True(region.IsInside(new(106, 50, 2), out _, check2D: false));
        Assert.False(region.IsInside(new(106, 0, 6), out _, check2D: false));

        Guides.Shown = true;
        region.DrawGuides();
        Assert.Equal(
            [At(100), At(110), new(100, 0, 10)],
            Guides.Strokes.Where(line => line.Color == Color.White).Select(line => line.From)
        );
    }
}
