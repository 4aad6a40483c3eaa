/*
 * Numbers the props from 0 in the order they are written, so BarrelFuel_1 is 4 and Tire is 27.
 * Inserting, removing or moving a name shifts the ones after it, and the pools must then be
 * reordered to match.
 */
namespace Darodo.Game;

/// <summary>The kinds of breakable prop. A value is also the index of its pool.</summary>
public enum DestructObjType
{
    BarrelBurn_1, BarrelBurn_2, BarrelBurn_3, BarrelBurn_4, BarrelFuel_1, BarrelFuel_2,
    BarrelRusty_1, BarrelRusty_2, BarrelRusty_3, BarrelRusty_4, BarrelRusty_5, BarrelRusty_6, BarrelRusty_7, BarrelRusty_8,
    BarrelToxic_1, BarrelToxic_2, Bar_1, Bar_2, BillBoard, BillBoard_1, BillBoard_2, Cone_1, Cone_2,
    Roadblock_1, Roadblock_2, RoadblockShort_1, Roadblock_Short_2, Tire,
    Wooden_LargeBoard, Wooden_LargeBoard_1, Wooden_LargeBoard_2, Wooden_LargeBoard_3,
    Wooden_SmallBoard, Wooden_SmallBoard_1, Wooden_SmallBoard_2, Wooden_SmallBoard_3,
    Box_1, Box_2, Box_3, Box_4, Box_5, Box_6, Box_7, Box_8, Box_9, Box_10,
}
