/*
 * Checks what sprites hand to the renderer and how their pictures are painted and stored. Square
 * and DrawnArea measure geometry without a screen: a widget draws into a QuadBatch and the
 * triangles of the resulting mesh are summed. Other tests drive PictureSheet frame by frame, where
 * a region stays only while Keep is called on it. The rest count, delay or photograph the painting
 * of a PaintedPicture.
 */
using System.Threading;
using SkiaSharp;

namespace Darodo.Engine.Tests;

public class QuadBatchTests : WidgetTest
{
    [Theory]
    [InlineData(SpriteMode.Stretched, 1, false, 1)]
    [InlineData(SpriteMode.FillHorizontal, 0.25f, true, 0.25f)]
    [InlineData(SpriteMode.FillRadial, 0.375f, false, 0.375f)]
    [InlineData(SpriteMode.Sliced, 0.5f, false, 0.5f)]
    [InlineData(SpriteMode.FillVertical, 0, false, 0)]
    public void A_sprite_covers_its_filled_share(SpriteMode mode, float fill, bool inverted, float share) =>
        Assert.Equal(share * 100 * 100, DrawnArea(Square(mode, fill, inverted), clip: null), 0.1f);

    /// <summary>
    /// Keep both marks a region as shown in this frame and tells whether it is still on the sheet.
    /// What is marked in each frame must stay, however much room it takes.
    /// </summary>
    [Fact]
    public void The_picture_sheet_keeps_all_that_is_shown_and_drops_what_has_piled_up()
    {
        const int Side = 2000;
        SheetRegion[] screen =
        [
            .. Enumerable.Range(0, 8).Select(_ => PictureSheet.Add(Bitmaps.Blank(Side, Side))),
        ];
        for (int frame = 0; frame < 3; frame++)
        {
            PictureSheet.NextFrame();
            Assert.All(screen, region => Assert.True(region.Keep()));
        }

        PictureSheet.NextFrame();
        // Only the first region is marked in this frame, which makes the other seven old enough to
        // drop. One of them may survive, hence the range of 1 to 2.
        screen[0].Keep();
        PictureSheet.NextFrame();
        Assert.True(screen[0].Keep());
        Assert.InRange(screen.Count(region => region.Keep()), 1, 2);
    }

    [Fact]
    public void The_picture_sheet_keeps_only_what_the_next_scene_still_shows()
    {
        var lasting = PictureSheet.Add(Bitmaps.Blank(600, 600));
        var gone = PictureSheet.Add(Bitmaps.Blank(600, 600));
        PictureSheet.LeaveScene();
        PictureSheet.NextFrame();
        // Marking "lasting" in the first frame after the scene change is what saves it; "gone" is
        // not marked and is dropped.
        Assert.True(lasting.Keep());
        PictureSheet.NextFrame();
        Assert.Equal((true, false), (lasting.Keep(), gone.Keep()));
    }

    [Fact]
    public void A_squeezed_picture_shows_nothing_of_its_neighbours_on_the_sheet()
    {
        // A white picture is added between two red ones, and each is squeezed from 64 to 13 wide.
        // The odd spacing puts the edges between pixels, where a neighbour would most easily show.
        foreach (var (index, color) in new[] { SKColors.Red, SKColors.White, SKColors.Red }.Index())
        {
            var picture = new PaintedPicture(64, 64, (canvas, _, _) => canvas.Clear(color));
            var sprite = new Sprite { Atlas = new("Test", _ => picture), SpriteName = "any" };
            Place($"{index}", sprite, x: 100.7f * index);
            sprite.Size = new(13, 64);
        }
        World.RunFrame();
        var seen = Snapshot.OfWorld(polished: true);
        // Screen coordinates are scaled to the snapshot, which may have another size.
        var centre = Root.ToScreen(new(100.7f, 0), Root.Node) * seen.Width / Screen.Width;
        var row = Enumerable.Range((int)centre.X - 6, 13).Select(x => seen.GetPixel(x, (int)centre.Y)).ToList();
        Assert.Equal(1, row.Max(color => color.G), 0.01f);
        // White has as much green as red, even where its edge fades. Red leaking in from a
        // neighbour would raise red alone.
        Assert.All(row, color => Assert.Equal(color.G, color.R, 0.01f));
    }

    [Fact]
    public void A_slow_picture_holds_nothing_up_and_keeps_its_last_size_until_the_next_is_painted()
    {
        using var brush = new ManualResetEventSlim();
        // The painter blocks until the brush is set, and only this test sets it. Painting on the
        // calling thread would therefore hang at the first RegionSoonAt.
        var picture = new PaintedPicture(8, 8, (_, _, _) => brush.Wait()) { Preparation = _ => true };
        Assert.Null(picture.RegionSoonAt(1));
        brush.Set();
        Assert.True(SpinWait.SpinUntil(() => picture.RegionSoonAt(1) is not null, TimeSpan.FromSeconds(20)));

        brush.Reset();
        var small = picture.RegionSoonAt(1);
        // The larger size is now being painted but held up, so the region of the old size is
        // handed out meanwhile.
        Assert.Equal(small, picture.RegionSoonAt(2));
        brush.Set();
        Assert.True(SpinWait.SpinUntil(() => picture.RegionSoonAt(2) != small, TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void A_clip_cuts_the_geometry() =>
        Assert.Equal(
            20 * 50,
            DrawnArea(Square(SpriteMode.Stretched, 1, false), new Edges(30, 0, 500, 500)),
            0.1f
        );

    [Fact]
    public void Pictures_are_looked_up_and_rasterised_only_when_drawn_and_only_once()
    {
        int painted = 0;
        var atlas = new Atlas(
            "Test",
            name => name == "known" ? new PaintedPicture(8, 8, (_, _, _) => painted++) : null
        );
        var sprite = new Sprite { Atlas = atlas, SpriteName = "known" };
        Place("Sprite", sprite);
        sprite.FitToPicture();
        World.Run(0.1f);
        // The width of 8 is known from the picture's description, without painting it.
        Assert.Equal((8, 0), (sprite.Width, painted));

        DrawnArea(sprite, null);
        DrawnArea(sprite, null);
        Assert.Equal(1, painted);

        sprite.SpriteName = "unknown";
        Assert.Equal(0, DrawnArea(sprite, null));
        Assert.Single(WidgetProbe.Problems());
    }

    static Sprite Square(SpriteMode mode, float fill, bool inverted) =>
        new()
        {
            Atlas = new("Test", _ => PaintedPicture.Solid),
            SpriteName = "solid",
            Mode = mode,
            FillAmount = fill,
            InvertsFill = inverted,
        };

    static float DrawnArea(Widget widget, Edges? clip)
    {
        var batch = new QuadBatch { Clip = clip };
        widget.Draw(batch);
        // Nothing was drawn, as with a fill of zero or an unknown picture, so there is no mesh to
        // take from the list below.
        if (batch.CallCount == 0)
            return 0;
        var list = new DrawList();
        batch.Submit(list, Matrix4x4.Identity);
        var mesh = list[0].Mesh;
        // Only the first IndexCount indices are in use. Half the length of the cross product is a
        // triangle's area whichever way it winds, so a full square gives 5000 + 5000.
        return mesh
            .Indices.Take(mesh.IndexCount)
            .Select(index => mesh.Positions[index])
            .Chunk(3)
            .Sum(p => Vector3.Cross(p[1] - p[0], p[2] - p[0]).Length() / 2);
    }
}
