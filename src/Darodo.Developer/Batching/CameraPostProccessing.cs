namespace Darodo.Developer;

/// <summary>Marks the camera that finishes the picture.</summary>
public sealed class CameraPostProccessing : Component;
