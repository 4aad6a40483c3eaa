/*
 * Holds a scrape volume setting and exposes volumeScale for reading.
 */
namespace Darodo.Racing;

public sealed partial class KCSoundController
{
    public float scrapeNoiseVolume = 1;

    public float CurrentVolume => volumeScale;
}
