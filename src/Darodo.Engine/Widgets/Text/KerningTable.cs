/*
 * Finds pair kerning directly in the table's bytes. The constructor walks all lookups once and
 * keeps the offsets of the pair subtables it can read; Between then searches those in file order,
 * through the coverage list and either glyph pairs or a class matrix. Positions are byte offsets
 * into the one array, and a missing entry is passed on as null.
 */
using System.Buffers.Binary;

namespace Darodo.Engine;

/// <summary>Reads the adjustments between pairs of glyphs from a font's OpenType "GPOS" table.</summary>
sealed class KerningTable
{
    public const uint Tag = 0x47504F53;

    const int PairLookup = 2;
    const int ExtensionLookup = 9;
    const int AdvanceBit = 4;

    readonly byte[] table;
    readonly List<int> pairTables = [];

    public KerningTable(byte[] table)
    {
        this.table = table;
        int lookups = Word(8);
        for (int i = 0; i < Word(lookups); i++)
        {
            int lookup = lookups + Word(lookups + 2 + 2 * i);
            for (int k = 0; k < Word(lookup + 4); k++)
            {
                var (kind, start) = (Word(lookup), lookup + Word(lookup + 6 + 2 * k));
                // An extension only wraps another subtable: it holds the real kind and a 32-bit
                // offset counted from its own start.
                if (kind == ExtensionLookup)
                    (kind, start) = (Word(start + 2), start + (Word(start + 4) << 16 | Word(start + 6)));
                // Accepts only an advance for the first glyph and nothing for the second, so each
                // value is one word. The record sizes and strides below depend on this.
                if (kind == PairLookup && Word(start + 4) == AdvanceBit && Word(start + 6) == 0)
                    pairTables.Add(start);
            }
        }
    }

    /// <summary>What to add to the first glyph's advance, in the font's own units.</summary>
    public int Between(int first, int second)
    {
        // A glyph list without the pair lets the search go on, but a class matrix always answers,
        // even with 0, and ends it.
        foreach (int start in pairTables)
            if (CoverageIndex(start + Word(start + 2), first) is { } index)
                if (
                    (Word(start) == 1 ? ByGlyph(start, index, second) : ByClass(start, first, second)) is
                    { } value
                )
                    return (short)value;
        return 0;
    }

    /// <summary>
    /// Each record is the second glyph, then its value.
    /// </summary>
    int? ByGlyph(int start, int index, int second) =>
        Find(start + Word(start + 10 + 2 * index), size: 4, second) is { } pair ? Word(pair + 2) : null;

    int ByClass(int start, int first, int second)
    {
        int row = ClassOf(start + Word(start + 8), first),
            column = ClassOf(start + Word(start + 10), second);
        // Values lie row by row: with 5 columns, row 2 and column 3 give value 13, at start + 42.
        return Word(start + 16 + 2 * (row * Word(start + 14) + column));
    }

    /// <summary>
    /// A null from Find carries through the arithmetic. In a range, the index is that of its first
    /// glyph plus the distance from it.
    /// </summary>
    int? CoverageIndex(int start, int glyph) =>
        Word(start) == 1 ? (Find(start + 2, size: 2, glyph) - (start + 4)) / 2
        : Find(start + 2, size: 6, glyph, ranges: true) is { } range ? Word(range + 4) + glyph - Word(range)
        : null;

    /// <summary>
    /// Unlisted glyphs belong to class 0, which has its own row and column.
    /// </summary>
    int ClassOf(int start, int glyph)
    {
        if (Word(start) != 1)
            return Find(start + 2, size: 6, glyph, ranges: true) is { } range ? Word(range + 4) : 0;
        int index = glyph - Word(start + 2);
        return index >= 0 && index < Word(start + 4) ? Word(start + 6 + 2 * index) : 0;
    }

    /// <summary>In a counted list of records that each begin with a glyph, or with a first and a last one.</summary>
    int? Find(int list, int size, int glyph, bool ranges = false)
    {
        for (int left = Word(list), at = list + 2; left > 0; left--, at += size)
            if (glyph >= Word(at) && glyph <= Word(ranges ? at + 2 : at))
                return at;
        return null;
    }

    /// <summary>
    /// Reads unsigned, so Between casts to short: 0xFFCE becomes -50. An offset beyond the table
    /// throws.
    /// </summary>
    int Word(int at) => BinaryPrimitives.ReadUInt16BigEndian(table.AsSpan(at));
}
