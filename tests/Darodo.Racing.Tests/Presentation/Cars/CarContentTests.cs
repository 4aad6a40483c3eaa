/*
 * Checks the cars' content: triangle budgets, complete shapes and texts, stock paints and rims,
 * and the preview in the garage. Most tests go through CarModel.All, so a newly added car is held
 * to the same rules without a change here. Shapes are measured through CarFigures and WheelShapes,
 * paints are looked up through CustomizationHandler, and the preview test builds a real showroom
 * car and reads the colours back from its materials.
 */
namespace Darodo.Racing.Tests.Presentation.Cars;

public class CarContentTests : GameTest
{
    /// <summary>
    /// The body counts once and the single wheel shape four times, so 100 triangles saved on a
    /// wheel take 400 off the car.
    /// </summary>
    static int Triangles(CarModel car, CarDetail body, CarDetail wheels) =>
        CarFigures.Of(car, body).Triangles + 4 * WheelShapes.Single((int)car.Id, wheels).TriangleCount;

    [Fact]
    public void Every_car_keeps_to_its_triangle_budgets() =>
        Assert.All(
            CarModel.All,
            car =>
            {
                // The lower bound of 1 catches a car that has no shape at all, which would
                // otherwise fit any budget.
                Assert.InRange(Triangles(car, CarDetail.Showroom, CarDetail.Showroom), 1, 40000);
                Assert.InRange(Triangles(car, CarDetail.Player, CarDetail.Player), 1, 12000);
                Assert.InRange(Triangles(car, CarDetail.Near, CarDetail.Near), 1, 4000);
            }
        );

    [Fact]
    public void Every_car_is_whole_and_has_lamps_exhausts_and_texts() =>
        Assert.All(
            CarModel.All,
            car =>
            {
                Assert.All(
                    Enum.GetValues<CarDetail>(),
                    detail => Assert.True(CarFigures.Of(car, detail).IsWhole)
                );
                Assert.NotEmpty(car.Shell.HeadLamps);
                Assert.NotEmpty(car.Shell.TailLamps);
                Assert.NotEmpty(car.Shell.Exhausts);
                // Holds both ways: a pro car must have kit triangles and any other car must have
                // none.
                Assert.Equal(car.IsPro, CarFigures.Of(car, CarDetail.Player).KitTriangles > 0);
                Assert.All(
                    [true, false],
                    flag =>
                        Assert.NotEmpty(
                            Strings.Instance.get_carname(car.Id, flag)
                                + Strings.Instance.get_cardesc(car.Id, flag)
                        )
                );
            }
        );

    [Fact]
    public void Every_car_finds_its_stock_paint_and_rims_in_the_garage_and_in_a_race()
    {
        var handler = CustomizationHandler.Instance;
        foreach (bool garage in new[] { true, false })
        {
            // Unloading first makes each pass look its paints up afresh instead of meeting those
            // of the pass before.
            handler.Unload();
            Assert.All(
                CarModel.All,
                car =>
                {
                    var stock = PresetSettings.GetBasePresetForCar(car.Id);
                    var paints = handler.GetCustomization(car.Id, garage)!;
                    // The case paint is looked up by number and finish together, and the unit
                    // found must carry that same finish. Windows and wheels use one fixed finish
                    // each, so there it is enough that a unit exists.
                    Assert.Equal(
                        stock.casePreset,
                        paints.GetCustomUnit(CustomParts.Case, stock.id_case, stock.casePreset)!.preset
                    );
                    Assert.NotNull(
                        paints.GetCustomUnit(CustomParts.Window, stock.id_window, ColorPreset.Glossy)
                    );
                    Assert.NotNull(
                        paints.GetCustomUnit(CustomParts.Wheel, stock.id_wheel_color, ColorPreset.None)
                    );
                    // The pattern also fails when the rims themselves are null, so it covers a
                    // missing entry as well as a missing level.
                    Assert.True(
                        handler.GetWheelBodyCustomization(stock.id_wheel_model, garage)
                            is { lod1: not null, lod2: not null }
                    );
                }
            );
        }
        // Folder names can't be worked out from the car's name: Car35 keeps its garage paints
        // under Car_33_Menu. Code that needs the folder has to ask PaintPath.
        Assert.Equal(
            "Necrolancer_2015/Customization",
            CustomizationHandler.PaintPath(CarIDs.NecrolancerPro, garage: false)
        );
        Assert.Equal("Car_33_Menu/Customization", CustomizationHandler.PaintPath(CarIDs.Car35, garage: true));
    }

    [Fact]
    public void A_showroom_car_previews_paint_and_rims_without_painting_its_kit()
    {
        var car = new Template(() => GarageCarLook.Build(CarIDs.RustyPro).Root).Instantiate();
        RunFrames();
        var looks = car.Require<VisualController>();
        Color PaintOf(string part) =>
            car.Child("Case/" + part)!.Require<Renderer>().SharedMaterial!.GetColor("_SkinColor");
        // Read before the repaint, since the later comparison is between the colours before and
        // after.
        var kit = PaintOf("Kit_Pro");
        var glass = PaintOf("Glass_Win");

        looks.SetCustomization(CustomParts.Case, 5, ColorPreset.Glossy);
        looks.SetBodyCustomization(9, CustomParts.Wheel);

        Assert.Equal(
            looks.GetMaterialsByPart(CustomParts.Case, ColorPreset.Glossy)![5].GetSkinColor(),
            PaintOf("Body_Base")
        );
        Assert.Equal((kit, glass), (PaintOf("Kit_Pro"), PaintOf("Glass_Win")));
        Assert.Equal(CarRoster.Sold.Length, looks.GetRimsList().Count);
        // Same compares references: the wheels must show the very mesh from the rims list at the
        // index that was asked for.
        Assert.All(
            looks.wheels.GetAllBelow<DrawnMesh>(),
            wheel => Assert.Same(looks.GetRimsList()[9].lod1, wheel.Mesh)
        );
    }
}
