namespace Darodo.Content;

/// <summary>A way in which a few props stand together.</summary>
enum PropArrangement
{
    RoadWorks,
    Barriers,
    Crates,
    Drums,
    Tyres,
    Notice,
}
