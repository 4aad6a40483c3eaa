/*
 * Holds, for each city, the sign colours, glows, prop kinds and prop arrangements that give its
 * roadside a look of its own. Of picks the set from the track's id, and AtmosphereZones reads the
 * glows from it to light the cars in the open air. The static import lets the prop kinds stand in
 * the tables by their bare names. Each call to Of makes a new record with new arrays, and records
 * compare arrays by reference, so two styles of the same track are not equal.
 */
using static Darodo.Racing.DestructObjType;

namespace Darodo.Content;

/// <summary>How one place furnishes its roadside.</summary>
/// <param name="SignBoard">Behind the arrows of the turn signs.</param>
/// <param name="Glows">Coloured light that passes over the cars, by turns.</param>
/// <param name="Crates">Three kinds, for stacks.</param>
/// <param name="Drums">Empty ones, then one that explodes.</param>
sealed record PlaceStyle(
    Color SignBoard,
    Color SignArrow,
    Color[] Glows,
    DestructObjType Cone,
    DestructObjType[] Barriers,
    DestructObjType[] Crates,
    DestructObjType[] Drums,
    DestructObjType[] Boards,
    PropArrangement[] Arrangements
)
{
    /// <summary>
    /// An id without an arm of its own gets the last set instead of an exception. Arguments go by
    /// position and many share a type, so swapping two colours or two prop lists still compiles.
    /// Keep three kinds in Crates and four in Drums, with the exploding one last. An empty Glows is
    /// allowed and means no coloured pools; with two, as in DowntownSlums, pink and blue alternate
    /// around the lap. Arrangements vary from four to six entries and may repeat: NorthSteel has
    /// Drums third from the start of its cycle of kinds and again at the end.
    /// </summary>
    public static PlaceStyle Of(Track track) =>
        (City)track.Id switch
        {
            City.NorthSteel => new(
                Color.Hex(0x14161c),
                Color.Hex(0xffa31a),
                [new(1, 0.6f, 0.3f)],
                Cone_1,
                [Roadblock_2, Bar_2],
                [Box_5, Box_1, Box_6],
                [BarrelRusty_1, BarrelRusty_2, BarrelBurn_1, BarrelFuel_1],
                [BillBoard_1, Wooden_SmallBoard_1],
                [
                    PropArrangement.RoadWorks,
                    PropArrangement.Drums,
                    PropArrangement.Crates,
                    PropArrangement.Barriers,
                    PropArrangement.Drums,
                ]
            ),
            City.FarawaySands => new(
                Color.Hex(0x17707a),
                Color.Hex(0xfff3d6),
                [],
                Cone_1,
                [Wooden_LargeBoard, Wooden_LargeBoard_1],
                [Box_1, Box_2, Box_7],
                [BarrelRusty_3, BarrelRusty_4, BarrelBurn_2, BarrelFuel_2],
                [Wooden_SmallBoard, BillBoard_1],
                [
                    PropArrangement.Crates,
                    PropArrangement.Barriers,
                    PropArrangement.Drums,
                    PropArrangement.Tyres,
                    PropArrangement.Notice,
                ]
            ),
            City.LastEscort => new(
                Color.Hex(0x1c1a1a),
                Color.Hex(0xffd23c),
                [],
                Cone_2,
                [Bar_2, Roadblock_Short_2],
                [Box_3, Box_8, Box_2],
                [BarrelRusty_5, BarrelRusty_1, BarrelRusty_6, BarrelFuel_1],
                [BillBoard_2, BillBoard_1],
                [
                    PropArrangement.Crates,
                    PropArrangement.Drums,
                    PropArrangement.RoadWorks,
                    PropArrangement.Crates,
                    PropArrangement.Tyres,
                ]
            ),
            City.SleepingBeauty => new(
                Color.Hex(0x3a2a1c),
                Color.Hex(0xf7e6b8),
                [],
                Cone_1,
                [Wooden_LargeBoard_2, Wooden_LargeBoard_3],
                [Box_4, Box_2, Box_4],
                [BarrelRusty_7, BarrelRusty_3, BarrelBurn_3, BarrelToxic_1],
                [Wooden_SmallBoard_2, Wooden_SmallBoard_3],
                [
                    PropArrangement.Barriers,
                    PropArrangement.Crates,
                    PropArrangement.Notice,
                    PropArrangement.Drums,
                ]
            ),
            City.DowntownSlums => new(
                Color.Hex(0x120c22),
                Color.Hex(0x3df2ff),
                [new(1, 0.35f, 0.85f), new(0.3f, 0.85f, 1)],
                Cone_1,
                [Bar_1, RoadblockShort_1],
                [Box_9, Box_10, Box_9],
                [BarrelRusty_8, BarrelBurn_4, BarrelRusty_5, BarrelToxic_2],
                [BillBoard, BillBoard_2],
                [
                    PropArrangement.RoadWorks,
                    PropArrangement.Crates,
                    PropArrangement.Drums,
                    PropArrangement.Notice,
                    PropArrangement.Barriers,
                ]
            ),
            _ => new(
                Color.Hex(0xd3242a),
                Color.White,
                [],
                Cone_1,
                [Roadblock_1, RoadblockShort_1],
                [Box_6, Box_5, Box_6],
                [BarrelRusty_5, BarrelRusty_8, BarrelRusty_5, BarrelFuel_1],
                [BillBoard, BillBoard_2],
                [
                    PropArrangement.Tyres,
                    PropArrangement.RoadWorks,
                    PropArrangement.Barriers,
                    PropArrangement.Notice,
                    PropArrangement.Tyres,
                    PropArrangement.Drums,
                ]
            ),
        };
}
