namespace Darodo.Content;

/// <summary>How finely a car is modelled. The first four are the race's levels 0 to 3.</summary>
public enum CarDetail
{
    Player,
    Near,
    Middle,
    Far,
    Showroom,
}
