/*
 * Gives the same fixed experience for every position passed in.
 */
namespace Darodo.Career;

public sealed partial class Experience
{
    public int GetPvpExp(int position) => HardcodedBalance._PRODUCTION_PVP_EXP_FOR_FIRST_PLACE;
}
