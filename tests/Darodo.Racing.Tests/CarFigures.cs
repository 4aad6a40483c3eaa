namespace Darodo.Racing.Tests;

/// <summary>What tests ask of a car's shape. Modelling all of them takes seconds, so it is done once, side by side.</summary>
sealed record CarFigures(int Triangles, int KitTriangles, float Height, bool IsWhole)
{
    static Dictionary<(CarIDs, CarDetail), CarFigures> All =>
        field ??= CarModel
            .All.SelectMany(car => Enum.GetValues<CarDetail>().Select(detail => (car, detail)))
            .AsParallel()
            .Select(key => ((key.car.Id, key.detail), Figures: Of(key.car.Build(key.detail))))
            .ToDictionary(entry => entry.Item1, entry => entry.Figures);

    public static CarFigures Of(CarModel car, CarDetail detail) => All[(car.Id, detail)];

    static CarFigures Of(Bodywork body) =>
        new(
            body.Whole.TriangleCount,
            body.Kit.TriangleCount,
            body.Whole.Extent.Max.Y,
            body.Whole.Vertices.TrueForAll(v =>
                (v.Position + v.Normal).IsFinite() && v.Position.Length() <= 3.5f
            )
        );
}
