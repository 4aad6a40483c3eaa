namespace Darodo.Content;

/// <summary>A narrow straight that cuts off a loop of the lap. It overlaps the main road where it leaves and rejoins.</summary>
public sealed record Shortcut(Stretch Bypassed, Course Course)
{
    const float Width = 15;

    public static Shortcut Across(Course lap, int firstCorner, int lastCorner)
    {
        var bypassed = new Stretch(lap.Bends[firstCorner].From, lap.Bends[lastCorner].To).Grown(12);
        return new(bypassed, Course.Straight(lap.PointAt(bypassed.From), lap.PointAt(bypassed.To), Width));
    }
}
