namespace Darodo.Career;

/// <summary>The virtual points of an ordinary, a speed and a nitro chip of one level.</summary>
public readonly record struct VirtualPtsPerLevel(int level, double pts, double ptsspeed, double ptsnitro);
