namespace Darodo.Playtest;

/// <summary>The gallery's sections. Each has a folder and a contact sheet.</summary>
public enum GalleryKind
{
    Cars,
    Tracks,
    Weapons,
    Screens,
}
