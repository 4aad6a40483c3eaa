namespace Darodo.Developer;

/// <summary>Marks a truck as drawing a trailer, for which the chase views leave room.</summary>
public sealed class TrailerHitch : Component;
