/*
 * Fills the asset registry with builders, keyed by path, for car layouts, race cars, paint
 * catalogues and wheels. Register hands over delegates rather than finished nodes, so the
 * modelling is left to whoever runs them. CustomizationHandler and RaceCar supply most of the
 * paths, while LayoutPath serves both Register and MeshFactoryNode, which keeps the factory's list
 * in step with the registered layouts.
 */
namespace Darodo.Content;

/// <summary>Puts the cars' paints, rims and race layouts at the paths where the game looks for them.</summary>
public static class CarContent
{
    /// <summary>The node that a race scene needs for its cars to get their bodies.</summary>
    public static Node MeshFactoryNode() =>
        new Node("MeshFactory").With(
            new MeshFactory { layoutPath = [.. CarModel.All.Select(model => LayoutPath(model.Id))] }
        );

    public static void Register()
    {
        foreach (var model in CarModel.All)
        {
            Assets.RegisterTemplate(LayoutPath(model.Id), () => Layout(model));
            Assets.RegisterTemplate(RaceCar.PathOf(model.Id), () => RaceCar.Build(model.Id));
        }
        // Cars that share a race paint path are registered once, with the catalogue of the first
        // in id order; the garage path comes from that same car.
        foreach (
            var car in CarModel
                .All.Select(model => model.Id)
                .DistinctBy(car => CustomizationHandler.PaintPath(car, garage: false))
        )
        {
            Assets.RegisterTemplate(
                CustomizationHandler.PaintPath(car, garage: false),
                () => CarPaints.Catalogue(car)
            );
            Assets.RegisterTemplate(
                CustomizationHandler.PaintPath(car, garage: true),
                () => CarPaints.Catalogue(car)
            );
        }
        foreach (int rim in CarModel.All.Select(model => (int)model.Id))
        {
            // Race wheels number their levels from 1 and the layouts from 0: Player is _LOD1 here
            // but 0 in Layout.
            RegisterWheel(CustomizationHandler.WheelPath(rim, garage: true), rim, CarDetail.Showroom);
            RegisterWheel(CustomizationHandler.WheelPath(rim, garage: false) + "_LOD1", rim, CarDetail.Player);
            RegisterWheel(CustomizationHandler.WheelPath(rim, garage: false) + "_LOD2", rim, CarDetail.Near);
        }
    }

    static string LayoutPath(CarIDs car) => $"Car Layouts/{EnumHandler.GetCarNamePartByID(car)}";

    static void RegisterWheel(string path, int rim, CarDetail detail) =>
        Assets.RegisterTemplate(
            path,
            () => new Node("Wheel").With(new DrawnMesh(WheelMeshes.Of(rim, detail), CarMaterials.Wheel()))
        );

    static Node Layout(CarModel model)
    {
        var root = new Node($"{model.Id} layout").With(new CarMeshCombiner { carID = model.Id });
        // The number after lodName is the enum value, 0 for Player to 3 for Far, so reordering
        // CarDetail would rename these nodes.
        foreach (var detail in (CarDetail[])[CarDetail.Player, CarDetail.Near, CarDetail.Middle, CarDetail.Far])
            CarFigure.AddBody(
                root.AddChild(CarMeshCombiner.lodName + (int)detail),
                model,
                detail,
                PresetSettings.GetBasePresetForCar(model.Id)
            );
        return root;
    }
}
