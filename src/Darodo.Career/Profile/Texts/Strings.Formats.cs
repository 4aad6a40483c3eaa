/*
 * Turns durations and amounts into short display strings. The clock forms need no text table,
 * while the forms with units read theirs from the general texts through Instance, so they follow
 * the loaded language.
 */
namespace Darodo.Career;

// Times and large numbers, as the screens show them.
public sealed partial class Strings
{
    public static string d_days => Instance.get_u("d_days");
    public static string h_hours => Instance.get_u("h_hours");
    public static string m_minutes => Instance.get_u("m_minutes");
    public static string s_seconds => Instance.get_u("s_seconds");

    /// <summary>A race time: 75.5 is "01:15:50".</summary>
    public static string fromTime(float seconds)
    {
        // Minutes are not split into hours, so 3600 gives "60:00:00".
        int whole = (int)MathF.Floor(seconds);
        int hundredths = (int)MathF.Floor((seconds - whole) * 100);
        return $"{whole / 60:00}:{whole % 60:00}:{hundredths:00}";
    }

    /// <summary>A countdown: "00:59", and from an hour up "01:02:05".</summary>
    public static string minsFromTime(double seconds)
    {
        long whole = (long)seconds;
        string minutes = $"{whole / 60 % 60:00}:{whole % 60:00}";
        return whole >= 3600 ? $"{whole / 3600:00}:{minutes}" : minutes;
    }

    public static string SecondsToHMS(long seconds) =>
        $"{seconds / 3600}{h_hours} {seconds / 60 % 60}{m_minutes} {seconds % 60}{s_seconds}";

    /// <summary>
    /// 90061 is one day, and the remaining 3661 goes on as 1 hour, 1 minute and 1 second.
    /// </summary>
    public static string SecondsToDHMS(int seconds) =>
        $"{seconds / 86400}{d_days} {SecondsToHMS(seconds % 86400)}";

    /// <summary>"1.5M", "2.5k", or the number itself below a thousand.</summary>
    public static string shortenNumber(float number, bool floor = true)
    {
        // The size is chosen without the sign, so -2500 becomes "-2.5k".
        float size = Math.Abs(number);
        // Without floor, 12.5 gives "12.50", while 12 has no fraction to show and stays "12".
        string digits = size switch
        {
            >= 1_000_000 => $"{size / 1_000_000:0.0}M",
            >= 1000 => $"{size / 1000:0.0}k",
            _ when floor => $"{(int)size}",
            _ when size % 1 > 0.00999f => $"{size:0.00}",
            _ => $"{size:G7}",
        };
        return number < 0 ? "-" + digits : digits;
    }
}
